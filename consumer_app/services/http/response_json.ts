import type { HttpResponse } from '../../shared/http_client';

const parsedBodies = new WeakMap<HttpResponse, unknown>();

/**
 * Parses the body of a response. Caches the result, because several checks need it, and long lists take long to parse.
 */
export function responseJson(response: HttpResponse): unknown {
  if (!parsedBodies.has(response)) parsedBodies.set(response, JSON.parse(response.body));
  return parsedBodies.get(response);
}
