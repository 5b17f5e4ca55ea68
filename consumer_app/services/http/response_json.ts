import type { HttpResponse } from '../../shared/http_client';

const parsedBodies = new WeakMap<HttpResponse, unknown>();

/** Parses the body of a response. Caches the result, since several checks parse the same response. */
export function responseJson(response: HttpResponse): unknown {
  if (!parsedBodies.has(response)) parsedBodies.set(response, JSON.parse(response.body));
  return parsedBodies.get(response);
}
