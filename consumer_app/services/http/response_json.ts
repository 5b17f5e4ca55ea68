import type { HttpResponse } from '../../shared/http_client';

const read = new WeakMap<HttpResponse, unknown>();

/** What a reply says. Its checks and its record share it, so that a long list is taken apart only once. */
export function responseJson(reply: HttpResponse): unknown {
  if (!read.has(reply)) read.set(reply, JSON.parse(reply.body));
  return read.get(reply);
}
