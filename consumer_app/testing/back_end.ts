import { productionConfig } from '../app_config';
import type { BlocEvent, Caller } from '../blocs/bloc_event_state_base';
import { AuthenticationEventRequestReauth } from '../blocs/events/bloc_auth_event';
import type { HeapEvent } from '../blocs/events/bloc_heap_event';
import { pagesForServices } from '../routes/core_routes';
import { productRoutes } from '../routes/product_routes';
import { AuthService } from '../services/auth_service';
import { FormatService } from '../services/format_service';
import { HeapService } from '../services/heap_service';
import { HttpService } from '../services/http_service';
import { RegionService } from '../services/region_service';
import { RouteService } from '../services/route_service';
import { StringService } from '../services/string_service';
import { cancelEvents } from '../shared/event_origin';
import type { HttpClient, HttpRequest } from '../shared/http_client';
import { installAppPages } from '../shared/navigation/app_pages';
import { rootNavigator } from '../shared/navigation/page_navigator';

export interface ScriptedResponse {
  /** The HTTP status, and the `responseCode` in the body's metadata. 200 by default. */
  status?: number;
  message?: string;
  data?: unknown;
  /** The whole body. Replaces the usual JSON, which contains metadata and `data`. */
  body?: string;
}

/** A scripted response. A function can vary the response, delay it, or throw to simulate a lost connection. */
export type ResponseOrHandler =
  | ScriptedResponse
  | ((request: HttpRequest) => ScriptedResponse | Promise<ScriptedResponse>);

export const noResponse = (): never => {
  throw new Error('Connection lost');
};

/** The error that the customer sees after a lost connection. */
export const unreachable =
  'We could not reach our servers, please check your connection and try again.';

/**
 * A caller to pass to services in tests without a bloc. Its `emitEvent` does nothing, so "Retry" in an error dialog has
 * no effect.
 */
export const someCaller: Caller = {
  event: { _kind: 'some' } as unknown as BlocEvent,
  bloc: { emitEvent: () => {} },
};

/** Responses for tests that show the tabs: a shop without products or content. */
export const emptyShop: Record<string, ResponseOrHandler> = {
  'GET content/assortment': { status: 404, data: {} },
  'GET content/assortments': { status: 404, data: {} },
  'GET wines/assortment': { status: 404, data: {} },
  'GET pitch/latest': { body: '{"metaData":{"responseCode":400}}' },
  'GET products/recommendations': { data: {} },
  'GET customer/wines/ratings': { status: 404 },
  'GET appnotifications/list': { status: 404, data: {} },
  'GET customer/free-bottle-detail/all': { data: { data: [] } },
  'GET account/subscriptions': { data: {} },
  'GET v1/customer/orders/last': { status: 404 },
  'GET cart/summary': { data: { cart: {} } },
  'GET cart/details': { data: { cart: { cartItems: [] } } },
};

// Register the app's pages, so that blocs and services can open them in tests.
installAppPages(pagesForServices);
RouteService.create(rootNavigator, productRoutes);

/**
 * True if the value has only characters that Android can send in a header. Any other character makes the request fail
 * before it is sent.
 */
const isValidHeader = (value: string) => /^[\t -~]*$/.test(value);

const unplannedCalls: string[] = [];

// Don't print the app's log: tests cause many failures on purpose.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation());

// Fail the test if the app has sent a request for which the test defines no response. The request itself also throws an
// error, but `HttpService` catches that.
afterEach(() => {
  const calls = unplannedCalls.splice(0);
  if (calls.length > 0) throw new Error(`The test defines no response for ${calls.join(', ')}`);
});

/**
 * Recreates the services with a back end that returns scripted responses by method and path:
 * `scriptedBackEnd({ 'GET wines/rioja': { data: { product } } })`. Add a query to the path if the response is only for
 * that query.
 */
export function scriptedBackEnd(
  responses: Record<string, ResponseOrHandler>,
  fallback?: HttpClient,
) {
  /** All calls, with their queries, such as "POST wines/rioja/wishlist?addToWishlist=true". */
  const calls: string[] = [];
  /** The events that `HttpService` has emitted: error dialogs, password prompts, and logouts. */
  const reports: BlocEvent[] = [];
  const tracked: HeapEvent[] = [];
  /** Simulates the customer at the password prompt: calls `signIn` if it is set, or else cancels the prompt. */
  const passwordPrompt: { signIn?: () => Promise<unknown> } = {};
  const answerPrompt = async ({
    bloc,
    event,
    onReauthResult,
  }: AuthenticationEventRequestReauth) => {
    await passwordPrompt.signIn?.();
    if (!passwordPrompt.signIn) cancelEvents();
    else if (event) bloc?.emitEvent(event);
    onReauthResult?.(passwordPrompt.signIn !== undefined);
  };
  const emitEvent = (report: BlocEvent) => {
    reports.push(report);
    if (report instanceof AuthenticationEventRequestReauth) void answerPrompt(report);
  };

  const client: HttpClient = {
    async send(request) {
      const { url, headers, method } = request;
      if (!Object.values(headers ?? {}).every(isValidHeader))
        throw new Error('Unexpected char in header');
      const call = `${method} ${url.replace(/^[a-z]+:\/\/[^/]+\//, '')}`;
      calls.push(call);
      const scripted = responses[call] ?? responses[call.replace(/\?.*$/, '')];
      if (!scripted && fallback) return fallback.send(request);
      if (!scripted) {
        unplannedCalls.push(call);
        throw new Error(`The test defines no response for ${call}`);
      }
      const response = typeof scripted === 'function' ? await scripted(request) : scripted;
      const { status = 200, message = 'OK', data, body } = response;
      const envelope = {
        metaData: { responseCode: status, responseMessage: message },
        responseData: data,
      };
      return { status, body: body ?? JSON.stringify(envelope), requestedUrl: url };
    },
  };

  const session = AuthService.create(productionConfig, client);
  session.apiHostUrl = productionConfig.backEndHost;
  HttpService.create(session, { emitEvent }, client);
  HeapService.create(() => ({ emitEvent: (event) => void tracked.push(event) }));
  FormatService.create(() => productionConfig.region);
  RegionService.create(() => productionConfig);
  StringService.create(() => productionConfig);
  return { responses, calls, client, passwordPrompt, reports, tracked, session };
}
