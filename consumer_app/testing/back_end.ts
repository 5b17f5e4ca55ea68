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
import type { HttpClient, HttpRequest } from '../shared/http_client';
import { installAppPages } from '../shared/navigation/app_pages';
import { rootNavigator } from '../shared/navigation/page_navigator';

export interface ScriptedReply {
  /** Both the HTTP status and the envelope's code; 200 unless given. */
  status?: number;
  message?: string;
  data?: unknown;
  /** For replies that have no envelope. */
  body?: string;
}

/** A function can answer differently each time, late, or by throwing: then there is no connection. */
export type Answer =
  | ScriptedReply
  | ((request: HttpRequest) => ScriptedReply | Promise<ScriptedReply>);

export const noAnswer = (): never => {
  throw new Error('Connection lost');
};

/** What the customer reads then. */
export const unreachable =
  'We could not reach our servers, please check your connection and try again.';

/** For calls whose failures nobody tries again. */
export const someCaller: Caller = {
  event: { _kind: 'some' } as unknown as BlocEvent,
  bloc: { emitEvent: () => {} },
};

/** For tests that show the tabs: a shop with nothing to sell and nothing to say. */
export const emptyShop: Record<string, Answer> = {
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

// As at the start of the app.
installAppPages(pagesForServices);
RouteService.create(rootNavigator, productRoutes);

/** What phones can send: other signs fail the request before it begins. */
const isHeader = (value: string) => /^[\t -~]*$/.test(value);

const unplannedCalls: string[] = [];

// Failures are logged, also those that a test asks for.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation());

// The client turns every error into a report, so an unplanned call has to fail the test here.
afterEach(() => {
  const calls = unplannedCalls.splice(0);
  if (calls.length > 0) throw new Error(`Not planned: ${calls.join(', ')}`);
});

/**
 * Creates the services anew on a back end that answers by method and path:
 * `scriptedBackEnd({ 'GET wines/rioja': { data: { product } } })`. A key may also hold the query.
 */
export function scriptedBackEnd(answers: Record<string, Answer>, other?: HttpClient) {
  /** Every call with its query, such as "POST wines/rioja/wishlist?addToWishlist=true". */
  const calls: string[] = [];
  /** What reached the authentication bloc, above all the errors that the customer is told of. */
  const reports: BlocEvent[] = [];
  const tracked: HeapEvent[] = [];
  /** Once the session has ended, the customer taps "Cancel", unless there is a way for them to sign in again. */
  const password: { signIn?: () => Promise<unknown> } = {};
  const answer = async ({ bloc, event }: AuthenticationEventRequestReauth) => {
    await password.signIn?.();
    if (event && password.signIn) bloc?.emitEvent(event);
    else if (event) bloc?.dropEvent?.(event);
  };
  const emitEvent = (report: BlocEvent) => {
    reports.push(report);
    if (report instanceof AuthenticationEventRequestReauth) void answer(report);
  };

  const client: HttpClient = {
    async send(request) {
      const { address, headers, method } = request;
      if (!Object.values(headers ?? {}).every(isHeader))
        throw new Error('Unexpected char in header');
      const call = `${method} ${address.replace(/^[a-z]+:\/\/[^/]+\//, '')}`;
      calls.push(call);
      const answer = answers[call] ?? answers[call.replace(/\?.*$/, '')];
      if (!answer && other) return other.send(request);
      if (!answer) {
        unplannedCalls.push(call);
        throw new Error(`${call} was not planned`);
      }
      const reply = typeof answer === 'function' ? await answer(request) : answer;
      const { status = 200, message = 'OK', data, body } = reply;
      const envelope = {
        metaData: { responseCode: status, responseMessage: message },
        responseData: data,
      };
      return { status, body: body ?? JSON.stringify(envelope), requestAddress: address };
    },
  };

  const session = AuthService.create(productionConfig, client);
  session.apiHostUrl = productionConfig.backEndHost;
  HttpService.create(session, { emitEvent }, client);
  HeapService.create(() => ({ emitEvent: (event) => void tracked.push(event) }));
  FormatService.create(() => productionConfig.region);
  RegionService.create(() => productionConfig);
  StringService.create(() => productionConfig);
  return { answers, calls, client, password, reports, tracked, session };
}
