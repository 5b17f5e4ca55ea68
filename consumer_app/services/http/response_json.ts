import type { HttpResponse } from '../../shared/http_client';

const read = new WeakMap<HttpResponse, unknown>();

/**
 * Parses the body of a response. Caches the result, because several checks need it, and long lists take long to parse.
 */
export function responseJson(reply: HttpResponse): unknown {
  if (!read.has(reply)) read.set(reply, JSON.parse(reply.body));
  return read.get(reply);
}
