import type { BlocEvent, Caller } from '../../blocs/bloc_event_state_base';
import { AuthenticationEventRequestReauth } from '../../blocs/events/bloc_auth_event';
import type { AuthenticationEventNetworkError } from '../../blocs/events/bloc_auth_event';
import { network } from '../../platform/network.fake';
import { someCaller, noResponse, scriptedBackEnd, unreachable } from '../../testing/back_end';
import { settled } from '../../testing/bloc_states';
import { startSession } from '../../testing/session';
import { followUp, recordOrigin } from '../../shared/event_origin';
import { path } from '../../shared/url';
import type { Path } from '../../shared/url';
import { SerialQueue } from '../../shared/serial_queue';
import { callBackEnd, silent } from './back_end_call';
import { readModifyWrite } from './read_modify_write';
import { changeAtBackEnd } from './changes';
import type { ChangeOptions } from './changes';

const settingPath = path`customer/setting`;
const promptEvent = expect.any(AuthenticationEventRequestReauth);

describe.each(['post', 'put', 'patch', 'delete'] as const)('a change by %s', (method) => {
  const call = `${method.toUpperCase()} customer/setting`;

  test.each([
    ['done', 'code 200', { data: {} }],
    ['refused', 'code 400', { status: 400, message: 'Not now' }],
    ['refused', 'code 299', { status: 299 }],
    ['givenUp', 'code 401 and "Cancel" in the password prompt', { status: 401 }],
    ['lost', 'a response that is not JSON', { body: 'no JSON' }],
    ['lost', 'a lost response', noResponse],
  ] as const)('returns "%s" after %s', async (outcome, _, response) => {
    const { reports } = scriptedBackEnd({ [call]: response });
    expect(await changeAtBackEnd(someCaller, method, settingPath)).toBe(outcome);
    // Unless the change was applied, one error dialog or password prompt opens.
    expect(reports).toHaveLength(outcome === 'done' ? 0 : 1);
  });
});

test('reports no error if a change is refused because it was already applied, even if the first check has no result', async () => {
  const { reports } = scriptedBackEnd({ 'POST customer/setting': { status: 409 } });
  const checks = [undefined, true];
  jest.useFakeTimers();
  const outcome = changeAtBackEnd(someCaller, 'post', settingPath, {
    refusesDuplicates: true,
    isApplied: async () => checks.shift(),
  });
  await jest.advanceTimersByTimeAsync(2_000);
  jest.useRealTimers();
  expect([await outcome, reports]).toEqual(['done', []]);
});

test('reports only one failure if several reads of `readModifyWrite` fail', async () => {
  const { reports } = scriptedBackEnd({
    'GET customer/setting': { status: 403, message: 'Not now' },
    'GET customer/other': noResponse,
  });
  const outcome = await readModifyWrite(
    async (options) => {
      const load = (from: Path) =>
        callBackEnd(someCaller, 'get', from, { ...options, read: () => 1 });
      await Promise.all([load(settingPath), load(path`customer/other`)]);
      return undefined;
    },
    async () => 'done',
  );
  expect([outcome, reports.length]).toEqual(['refused', 1]);
});

describe('after the session has expired', () => {
  const read = 'GET customer/setting';
  const save = 'POST customer/setting';
  const expired = () => scriptedBackEnd({ [read]: { status: 401 }, [save]: { status: 401 } });
  const newCaller = (event = {} as BlocEvent) => {
    recordOrigin(event);
    return { ...someCaller, event };
  };
  const change = (caller = newCaller(), changeOptions?: ChangeOptions) =>
    changeAtBackEnd(caller, 'post', settingPath, { allowRetry: false, ...changeOptions });
  const load = (caller: Caller, options?: object) =>
    callBackEnd(caller, 'get', settingPath, { ...options, read: () => 1 });
  const readAndChange = (caller = newCaller()) =>
    readModifyWrite(
      (options) => load(caller, options),
      () => change(caller),
    );

  test('completes all changes after the customer has entered the password', async () => {
    const { responses, calls, passwordPrompt, reports } = expired();
    jest.useFakeTimers();
    passwordPrompt.signIn = async () => {
      await new Promise((resolve) => setTimeout(resolve, 3_000));
      responses[read] = responses[save] = {};
    };
    const outcomes = Promise.all([change(), readAndChange()]);
    await jest.advanceTimersByTimeAsync(5_000);
    jest.useRealTimers();
    expect(await outcomes).toEqual(['done', 'done']);
    expect([...calls].sort()).toEqual([read, read, save, save, save]);
    expect(reports).toEqual([promptEvent, promptEvent]);
  });

  test('drops queued changes and their reloads when the customer cancels the password prompt', async () => {
    const { calls, reports, session } = expired();
    await startSession(session, 'old');
    const queue = new SerialQueue();
    const [first, second, third] = [newCaller(), newCaller(), newCaller()];
    const queued = [
      queue.run(() => change(first)),
      queue.run(() => readAndChange(second)),
      queue.run(() => change(third)),
    ];
    expect(await Promise.all(queued)).toEqual(['givenUp', 'givenUp', 'givenUp']);
    const reload = followUp({} as BlocEvent, first.event);
    expect(await load(newCaller(reload))).toBeUndefined();
    expect([calls, reports]).toEqual([[save], [promptEvent]]);
  });

  test('prompts again for a change that the customer makes after "Cancel"', async () => {
    const { responses, passwordPrompt, reports } = expired();
    expect(await change()).toBe('givenUp');
    passwordPrompt.signIn = async () => (responses[save] = {});
    expect(await change()).toBe('done');
    expect(reports).toEqual([promptEvent, promptEvent]);
  });

  test('cancels a change without a prompt if its 401 arrives after "Cancel"', async () => {
    const { responses, calls, passwordPrompt, reports } = expired();
    let respond!: () => void;
    const delay = new Promise<void>((resolve) => (respond = resolve));
    responses[save] = () => delay.then(() => ({ status: 401 }));
    const slowChanges = [change(), change()];
    await settled();
    responses[save] = { status: 401 };
    expect(await change()).toBe('givenUp');

    // The slow changes stay cancelled, even though the customer signs in for another one.
    passwordPrompt.signIn = async () => (responses[save] = {});
    expect(await change()).toBe('done');
    const callCount = calls.length;
    respond();
    expect(await Promise.all(slowChanges)).toEqual(['givenUp', 'givenUp']);
    expect(calls).toHaveLength(callCount);
    expect(reports).toEqual([promptEvent, promptEvent]);
  });

  test('opens the password prompt instead of the login page if the session expires while a change is in flight', async () => {
    const { responses, reports } = expired();
    responses[save] = () => new Promise(() => {});
    jest.useFakeTimers();
    void change();
    void callBackEnd(someCaller, 'get', settingPath, { read: () => 1 });
    await jest.advanceTimersByTimeAsync(2_000);
    expect(reports).toEqual([promptEvent]);
    jest.useRealTimers();
  });

  test('prompts for the password to check a change whose response was lost', async () => {
    const { responses, calls, passwordPrompt, reports, session } = expired();
    await startSession(session, 'old');
    responses[save] = noResponse;
    const isApplied = () =>
      callBackEnd(someCaller, 'get', settingPath, { ...silent, read: () => true });
    jest.useFakeTimers();
    const outcomeAfterCancel = change(newCaller(), { isApplied });
    await jest.advanceTimersByTimeAsync(3_000);
    expect(await outcomeAfterCancel).toBe('lost');
    expect(reports).toEqual([
      promptEvent,
      expect.objectContaining({ error: expect.stringMatching('not clear yet whether') }),
    ]);

    passwordPrompt.signIn = async () => (responses[read] = {});
    const outcome = change(newCaller(), { isApplied });
    await jest.advanceTimersByTimeAsync(3_000);
    expect(await outcome).toBe('done');
    expect(reports.slice(2)).toEqual([promptEvent]);
    expect(calls.filter((call) => call === save)).toHaveLength(2);
    jest.useRealTimers();
  });
});

test.each(['get', 'post', 'put', 'patch', 'delete'] as const)(
  'aborts a %s request after 30 seconds, then checks for up to 10 seconds whether the change was applied',
  async (method) => {
    jest.useFakeTimers();
    const { reports } = scriptedBackEnd({
      [`${method.toUpperCase()} customer/setting`]: () => new Promise(() => {}),
    });
    const startTime = Date.now();
    const isApplied = jest.fn(async () => Date.now() - startTime > 35_000);
    const outcome = changeAtBackEnd(someCaller, method, settingPath, { isApplied });
    await jest.advanceTimersByTimeAsync(29_000);
    expect(isApplied).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(12_000);
    expect(await outcome).toBe('done');
    expect(reports).toHaveLength(0);

    const lostOutcome = changeAtBackEnd(someCaller, method, settingPath, {
      isApplied: async () => false,
    });
    await jest.advanceTimersByTimeAsync(41_000);
    expect(await lostOutcome).toBe('lost');
    expect(reports).toHaveLength(1);
    jest.useRealTimers();
  },
);

test.each([
  {
    title: 'repeatedly after a lost response, until the change is applied',
    response: noResponse,
    appliedAfter: 8,
    expected: { outcome: 'done', checkedAt: [0, 1, 3, 7, 10], reportCount: 0 },
  },
  {
    title: 'for 10 seconds after a lost response, then reports a failure',
    response: noResponse,
    appliedAfter: 15,
    expected: { outcome: 'lost', checkedAt: [0, 1, 3, 7, 10], reportCount: 1 },
  },
  {
    title: 'only once after a refusal, which may be for a duplicate',
    response: { status: 400 },
    appliedAfter: 8,
    expected: { outcome: 'refused', checkedAt: [0], reportCount: 1 },
  },
])('checks whether a change was applied: $title', async ({ response, appliedAfter, expected }) => {
  jest.useFakeTimers();
  const { reports } = scriptedBackEnd({ 'POST customer/setting': response });
  const startTime = Date.now();
  const checkedAt: number[] = [];
  const isApplied = async () => {
    const seconds = (Date.now() - startTime) / 1000;
    checkedAt.push(seconds);
    return seconds >= appliedAfter;
  };
  const outcome = changeAtBackEnd(someCaller, 'post', settingPath, {
    isApplied,
    refusesDuplicates: true,
  });
  await jest.advanceTimersByTimeAsync(20_000);
  expect({ outcome: await outcome, checkedAt, reportCount: reports.length }).toEqual(expected);
  jest.useRealTimers();
});

test('checks whether a change was already applied before sending it, if the latest request got no response', async () => {
  const change = 'POST customer/setting';
  const read = 'GET customer/setting';
  const { responses, calls, reports } = scriptedBackEnd({ [change]: {}, [read]: noResponse });
  const load = (isApplied: boolean) =>
    callBackEnd(someCaller, 'get', settingPath, { ...silent, read: () => isApplied });
  const sendChange = (isApplied: boolean) =>
    changeAtBackEnd(someCaller, 'post', settingPath, { isApplied: () => load(isApplied) });

  await load(false);
  // Don't send the change if the check gets no response, either.
  expect([await sendChange(false), reports.length]).toEqual(['refused', 1]);
  expect(calls).toEqual([read, read]);

  responses[read] = {};
  expect([await sendChange(false), reports.length]).toEqual(['done', 1]);
  expect(calls).toEqual([read, read, read, change]);

  responses[read] = noResponse;
  await load(false);
  responses[read] = {};
  expect(await sendChange(true)).toBe('done');
  expect(calls.filter((call) => call === change)).toHaveLength(1);
});

test.each([
  ['with', async () => undefined],
  ['without', undefined],
])(
  'immediately shows an error with "Retry" if the device is offline (change %s `isApplied`)',
  async (_, isApplied) => {
    const { reports } = scriptedBackEnd({ 'POST customer/setting': noResponse });
    network.isDisconnected = true;
    const options = { isApplied, allowRetry: false };
    expect(await changeAtBackEnd(someCaller, 'post', settingPath, options)).toBe('refused');
    network.isDisconnected = false;
    expect(reports).toMatchObject([{ error: unreachable, request: someCaller }]);
  },
);

test(`shows the app's own text for a refusal, without "Retry"`, async () => {
  const { reports } = scriptedBackEnd({ 'POST customer/setting': { status: 405 } });
  const refusals = { 405: 'The list is full' };
  expect(await changeAtBackEnd(someCaller, 'post', settingPath, { refusals })).toBe('refused');
  expect(reports).toMatchObject([{ error: 'The list is full', serverMessage: true }]);
  expect((reports[0] as AuthenticationEventNetworkError).request).toEqual({});
});

test.each([
  ['done', 'is empty', ''],
  ['done', 'is any JSON', '{"updated":1}'],
  ['done', 'is a single word', 'Saved'],
  [
    'lost',
    'is a web page, such as the login page of a hotel',
    '<!DOCTYPE html><title>Welcome</title>',
  ],
])(
  'returns "%s" if `requiresResponseCode` is false and the response %s',
  async (outcome, _, body) => {
    const { reports } = scriptedBackEnd({ 'POST customer/setting': { body } });
    const options = { requiresResponseCode: false };
    expect(await changeAtBackEnd(someCaller, 'post', settingPath, options)).toBe(outcome);
    expect(reports).toHaveLength(outcome === 'done' ? 0 : 1);
  },
);
