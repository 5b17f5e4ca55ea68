import type { CustomerState } from '../shop/customer_state.ts';
import { type BackendResponse, Refusal, refused } from './backend_response.ts';
import type { Shop } from '../shop/shop.ts';

export interface Call {
  method: string;
  /** Percent-encoded as sent, without the query. */
  path: string;
  query: URLSearchParams;
  headers: Record<string, string | string[] | undefined>;
  body: string;
  /** The body as bytes. Use this for uploaded files, for which `body` is empty. */
  bytes?: Uint8Array;
}

/** What a route's handler receives. For a path such as `wines/{url}`, `params` contains the `url`. */
interface OpenRequest<Names extends string = string> {
  params: Record<Names, string>;
  query: URLSearchParams;
  call: Call;
  shop: Shop;
}

export interface SignedInRequest<Names extends string = string> extends OpenRequest<Names> {
  customer: CustomerState;
}

type Handler<Request> = { handle(request: Request): BackendResponse }['handle'];

export type Route = { method: string; path: string } & (
  | { needsSession: true; handle: Handler<SignedInRequest> }
  | { needsSession: false; handle: Handler<OpenRequest> }
);

type ParamNames<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? (Name extends `${infer Plain}*` ? Plain : Name) | ParamNames<Rest>
  : never;

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/**
 * Declares a route that needs a session. In `path`, `{name}` matches one segment, and `{name*}` at the end matches all
 * remaining ones.
 */
export function route<Path extends string>(
  method: Method,
  path: Path,
  handle: Handler<SignedInRequest<ParamNames<Path>>>,
): Route {
  return { method, path, needsSession: true, handle };
}

/** Declares a route that needs no session. */
export function openRoute<Path extends string>(
  method: Method,
  path: Path,
  handle: Handler<OpenRequest<ParamNames<Path>>>,
): Route {
  return { method, path, needsSession: false, handle };
}

export function formOf(call: Call): URLSearchParams {
  return new URLSearchParams(call.body);
}

export function jsonOf(call: Call): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(call.body);
    if (typeof value === 'object' && value !== null) return value as Record<string, unknown>;
  } catch {
    // Invalid JSON is refused by the `throw` below.
  }
  throw new Refusal(refused(400, 'The body must be a JSON object.'));
}
