import type { BlocEvent } from '../blocs/bloc_event_state_base';
import {
  AuthenticationEventLogout,
  AuthenticationEventNetworkError,
  AuthenticationEventRequestReauth,
} from '../blocs/events/bloc_auth_event';
import { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import { deviceInfo } from '../platform/device_info.fake';
import { httpTraces } from '../platform/http_traces.fake';
import type { HttpRequest } from '../shared/http_client';
import { noResponse, scriptedBackEnd, unreachable } from '../testing/back_end';
import type { ScriptedResponse } from '../testing/back_end';
import { settled } from '../testing/bloc_states';
import type { Failure as RequestFailure } from './http/result';
import { HttpService } from './http_service';

const event = {} as BlocEvent;
const bloc = { emitEvent: jest.fn() };
const caller = { event, bloc };
const urlOf = (path: string) => `https://back.end/${path}`;

afterEach(() => jest.useRealTimers());

const envelope = (metaData: object, rest: object = {}) => JSON.stringify({ metaData, ...rest });

const maintenance = 'Our servers are undergoing maintenance, please try again later.';

interface FailureCase {
  title: string;
  response: ScriptedResponse;
  /** The expected error text. */
  text: string;
  /** The expected response code of the error. 0 by default. */
  responseCode?: number;
}

/** Responses in the back end's own JSON format. They prove that the back end has not carried out the request. */
const refusals: FailureCase[] = [
  {
    title: 'an error message',
    response: { status: 500, message: 'Out of order' },
    text: 'Out of order',
    responseCode: 500,
  },
  {
    title: 'error texts',
    response: { status: 500, message: 'Ignored', data: { errors: ['One &amp; two', 'Three'] } },
    text: 'One & two\nThree',
    responseCode: 500,
  },
  {
    title: 'a blank first error text',
    response: { status: 500, message: 'Message', data: { errors: [' ', 'Three'] } },
    text: 'Message',
    responseCode: 500,
  },
  {
    title: 'HTTP status 200 but `responseCode` 950',
    response: { body: envelope({ responseCode: 950, responseMessage: 'Sold out' }) },
    text: 'Sold out',
    responseCode: 950,
  },
  {
    title: 'a second error message under "response"',
    response: {
      status: 500,
      body: envelope(
        { responseCode: 500, responseMessage: 'Outer' },
        { response: { metaData: { responseCode: 501, responseMessage: 'Inner' } } },
      ),
    },
    text: 'Inner',
    responseCode: 501,
  },
  {
    title: 'status 503 and a text',
    response: { status: 503, message: 'Back at nine' },
    text: 'Back at nine',
    responseCode: 503,
  },
  { title: 'status 503 without a text', response: { status: 503 }, text: maintenance },
  {
    title: 'HTTP status 200 but `responseCode` 503',
    response: { body: envelope({ responseCode: 503 }) },
    text: maintenance,
  },
];

const unknownError = 'Unknown network error';

/** Responses after which it is unknown whether the back end has carried out the request. */
const unknownOutcomes: FailureCase[] = [
  {
    title: 'a body that is not JSON',
    response: { status: 500, body: '<html>' },
    text: unknownError,
  },
  {
    title: 'an "error" object instead of an envelope',
    response: { status: 500, body: JSON.stringify({ error: 'Boom', status: 500 }) },
    text: 'Boom\nnull\nnull\nnull\n500\nnull',
  },
  {
    title: 'status 502 from a gateway',
    response: { status: 502, body: '{"message":"Bad gateway"}' },
    text: unknownError,
  },
  {
    title: 'status 504 from a gateway',
    response: { status: 504, body: '{"message":"Endpoint request timed out"}' },
    text: unknownError,
  },
  {
    title: 'HTTP status 500 but `responseCode` 200',
    response: { status: 500, body: envelope({ responseCode: 200, responseMessage: 'OK' }) },
    text: unknownError,
  },
  {
    title: 'status 503 from a gateway',
    response: { status: 503, body: '' },
    text: maintenance,
  },
];

test.each([
  ...refusals.map((failure) => ({ ...failure, isRefusal: true })),
  ...unknownOutcomes.map((failure) => ({ ...failure, isRefusal: false })),
])(
  'shows one error for a response with $title, with "Retry" only if that cannot cause a duplicate',
  async ({ response, text, responseCode = 0, isRefusal }) => {
    const { reports } = scriptedBackEnd({ 'POST x': response });
    const order = { event: {} as BlocEvent, bloc };
    expect(await HttpService.instance().post(urlOf('x'), caller)).toBeUndefined();
    await HttpService.instance().post(urlOf('x'), order, { allowRetry: false });

    // Only above an unknown error, the dialog shows a sentence about the network.
    const isCompleteText = text !== unknownError;
    expect(reports).toEqual([
      new AuthenticationEventNetworkError(text, isCompleteText, caller, responseCode),
      // After an order, "Retry" is only safe if the back end has refused it.
      new AuthenticationEventNetworkError(
        text,
        isCompleteText,
        isRefusal ? order : {},
        responseCode,
      ),
    ]);
  },
);

test.each<[string, ScriptedResponse]>([
  ['text without JSON', { body: 'plain' }],
  ['an allowed status', { status: 404 }],
  ['an allowed code', { body: envelope({ responseCode: 404 }) }],
  ['a code that is no whole number', { body: envelope({ responseCode: '500' }) }],
])('accepts a response with %s', async (_, response) => {
  const { reports } = scriptedBackEnd({ 'POST x': response });
  const options = { allowedStatusCodes: [404] };
  expect(await HttpService.instance().post(urlOf('x'), caller, options)).toBeDefined();
  expect(reports).toEqual([]);
});

test.each<ScriptedResponse>([{ status: 401 }, { body: envelope({ responseCode: 401 }) }])(
  'opens the login page after the response %j, or the password prompt if `allowReauthCancel` is true',
  async (response) => {
    const { reports, session } = scriptedBackEnd({ 'POST x': response });
    jest.spyOn(session, 'authToken', 'get').mockReturnValue('current');
    const http = HttpService.instance();
    // A 401 ends the session even if it is an allowed code.
    await http.post(urlOf('x'), caller, { allowedStatusCodes: [401] });
    await http.post(urlOf('x'), caller, { allowReauthCancel: true });
    expect(reports).toEqual([
      new AuthenticationEventLogout(true, 'current', caller),
      new AuthenticationEventRequestReauth(event, bloc, false, true, 'current'),
    ]);
  },
);

test.each<[string, () => ScriptedResponse]>([
  ['a success', () => ({})],
  ['a refusal', () => ({ status: 500 })],
  ['an expired session', () => ({ status: 401 })],
  [
    'a lost connection',
    () => {
      throw new Error('Failed to fetch');
    },
  ],
])('ignores %s if the customer has signed out since the request', async (_, respond) => {
  let endSession!: () => void;
  const signedOut = new Promise<void>((resolve) => (endSession = resolve));
  const { reports, session } = scriptedBackEnd({ 'POST x': () => signedOut.then(respond) });
  const response = HttpService.instance().post(urlOf('x'), caller);
  await session.logout();
  endSession();
  expect(await response).toBeUndefined();
  expect(reports).toEqual([]);
});

test('resends a GET request two seconds after a 400, but does not resend a POST request', async () => {
  jest.useFakeTimers();
  const responses = [{ status: 400 }, { status: 200 }, { status: 400 }];
  const { calls, reports } = scriptedBackEnd({
    'GET x': () => responses.shift()!,
    'POST x': () => responses.shift()!,
  });
  const response = HttpService.instance().get(urlOf('x'), caller);
  await jest.advanceTimersByTimeAsync(1999);
  expect(calls).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(1);
  expect((await response)?.status).toBe(200);

  await HttpService.instance().post(urlOf('x'), caller);
  await jest.advanceTimersByTimeAsync(5000);
  expect(calls).toEqual(['GET x', 'GET x', 'POST x']);
  expect(reports).toHaveLength(1);
});

test('shows the same error for all requests without a response, and "Retry" only for idempotent ones', async () => {
  jest.useFakeTimers();
  const never = () => new Promise<ScriptedResponse>(() => {});
  const { reports } = scriptedBackEnd({ 'POST x': never, 'GET x': never, 'GET y': noResponse });
  const http = HttpService.instance();
  void http.post(urlOf('x'), { event: {} as BlocEvent, bloc }, { allowRetry: false });
  void http.get(urlOf('x'), caller, { timeLimit: 10_000 });
  void http.get(urlOf('y'), caller);
  await jest.advanceTimersByTimeAsync(30_000);

  expect(reports).toEqual([
    new AuthenticationEventNetworkError(unreachable, true, caller),
    new AuthenticationEventNetworkError(unreachable, true, caller),
    new AuthenticationEventNetworkError(unreachable, true, {}),
  ]);
});

test('reports a failed change even after its page was closed, but not a failed read', async () => {
  const { reports } = scriptedBackEnd({ 'GET x': { status: 500 }, 'POST x': { status: 500 } });
  const callerOfClosedPage = { event: {} as BlocEvent, bloc: { ...bloc, canHandle: () => false } };
  await HttpService.instance().get(urlOf('x'), callerOfClosedPage);
  expect(reports).toEqual([]);
  await HttpService.instance().post(urlOf('x'), callerOfClosedPage);
  expect(reports).toHaveLength(1);
  expect(reports).toHaveProperty('0.request', {});
});

const forRead = 'for a read only after a second 401, and not after its page was closed';
const forChange = 'for a change right after a 401, even after its page was closed';

test.each([
  [forRead, 'resend', false],
  [forRead, true, false],
  [forChange, 'resend', true],
] as const)(
  'prompts for the password %s (`allowReauthCancel: %j`)',
  async (_, allowReauthCancel, isChange) => {
    jest.useFakeTimers();
    const { calls, reports } = scriptedBackEnd({ 'GET x': { status: 401 } });
    const options = { allowReauthCancel, isChange };
    let isClosed = false;
    const page = { ...bloc, canHandle: () => !isClosed };
    const request = () =>
      HttpService.instance().request(
        'GET',
        urlOf('x'),
        { event: {} as BlocEvent, bloc: page },
        options,
      );
    void request();
    await settled();
    expect([calls.length, reports.length]).toEqual([1, isChange ? 1 : 0]);
    await jest.advanceTimersByTimeAsync(2000);
    expect([calls.length, reports.length]).toEqual([isChange ? 1 : 2, 1]);

    void request();
    isClosed = true;
    await jest.advanceTimersByTimeAsync(2000);
    expect(reports).toHaveLength(isChange ? 2 : 1);
  },
);

test('offers no "Retry" for an event that may have placed an order, and does not emit it again after a sign-in', async () => {
  const { reports } = scriptedBackEnd({
    'POST order': {},
    'GET order': noResponse,
    'GET card': { status: 401 },
  });
  jest.useFakeTimers();
  const http = HttpService.instance();
  const order = { event: {} as BlocEvent, bloc };
  await http.post(urlOf('order'), order, { allowRetry: false });
  await http.get(urlOf('order'), order);
  void http.get(urlOf('card'), order, { allowReauthCancel: true });
  await jest.advanceTimersByTimeAsync(2000);
  const [error, passwordPrompt] = reports;
  expect((error as AuthenticationEventNetworkError).request).toEqual({});
  expect((passwordPrompt as AuthenticationEventRequestReauth).event).toBeUndefined();
});

test('refuses to send a request to a path that contains ".."', async () => {
  const { calls, reports } = scriptedBackEnd({});
  const http = HttpService.instance();
  const onFailure = jest.fn((failure: RequestFailure) => failure.report());
  await http.get(urlOf('wines/../customer/details'), caller, { onFailure });
  expect(onFailure).toHaveBeenCalledWith(expect.objectContaining({ status: 'refused' }));
  expect([calls, reports.length, http.connection.isLost]).toEqual([[], 1, false]);
});

test('keeps secrets in the query out of analytics, performance traces and the console', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  const { tracked } = scriptedBackEnd({
    'POST password': () => {
      throw new Error('No connection');
    },
    'POST refused': { status: 500 },
  });
  httpTraces.reset();
  for (const path of ['password', 'refused']) {
    await HttpService.instance().post(urlOf(`${path}?old=Vineyard7!`), caller, {
      logRequestParams: false,
    });
  }
  const properties = tracked.map((entry) => (entry as HeapEventTrack).properties?.());
  expect(properties).toHaveLength(2);
  const seen = JSON.stringify([properties, httpTraces, log.mock.calls]);
  expect(seen).toContain('/refused');
  expect(seen).not.toContain('Vineyard7');
});

test.each(['startFailure', 'stopFailure'] as const)(
  'completes the request even if its performance trace fails (%s)',
  async (failure) => {
    const { calls, reports } = scriptedBackEnd({ 'POST order': { message: 'Placed' } });
    httpTraces.reset();
    httpTraces[failure] = new Error('No traces today');
    const response = await HttpService.instance().post(urlOf('order'), caller);
    httpTraces.reset();
    expect(response?.body).toContain('Placed');
    expect([calls, reports]).toEqual([['POST order'], []]);
  },
);

test("sends objects as JSON, and keeps the caller's headers", async () => {
  const requests: HttpRequest[] = [];
  const record = (request: HttpRequest) => {
    requests.push(request);
    return {};
  };
  scriptedBackEnd({ 'POST x': record, 'DELETE x': record });
  const http = HttpService.instance();
  await http.post(urlOf('x'), caller, { body: { quantity: 2 } });
  await http.post(urlOf('x'), caller, {
    body: 'raw',
    headers: { Authorization: 'VWS key' },
  });
  await http.delete(urlOf('x'), caller);

  expect(requests[0]?.body).toBe('{"quantity":2}');
  expect(requests[0]?.headers).toMatchObject({
    'Content-Type': 'application/json',
    Authorization: 'JWTBearer null',
  });
  expect(requests[1]?.headers?.Authorization).toBe('VWS key');
  expect(requests[2]?.headers).not.toHaveProperty('Content-Type');
});

test("removes the ™ in a phone's model from the headers, since Android cannot send it", async () => {
  deviceInfo.phone = { model: 'Xperia™ 5', system: '33' };
  const requests: HttpRequest[] = [];
  scriptedBackEnd({
    'GET x': (request) => {
      requests.push(request);
      return {};
    },
  });
  await settled();
  deviceInfo.reset();
  await HttpService.instance().get(urlOf('x'), caller);
  expect(requests[0]?.headers).toMatchObject({ version: 'ANDROID_3.4.1_512 Xperia 5_33' });
});
