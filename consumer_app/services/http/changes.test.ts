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

describe.each(['post', 'put', 'patch', 'delete'] as const)('a change by %s', (method) => {
  const call = `${method.toUpperCase()} customer/setting`;

  test.each([
    ['code 200', 'done', { data: {} }, 0],
    ['code 400', 'refused', { status: 400, message: 'Not now' }, 1],
    ['code 299', 'refused', { status: 299 }, 1],
    ['code 401 and "Cancel" in the password prompt', 'givenUp', { status: 401 }, 1],
    ['a response that is not JSON', 'lost', { body: 'no JSON' }, 1],
    ['a lost response', 'lost', noResponse, 1],
  ] as const)(
    'handles %s: returns the outcome "%s" and reports at most one failure',
    async (_, outcome, response, reportCount) => {
      const { reports } = scriptedBackEnd({ [call]: response });
      expect(await changeAtBackEnd(someCaller, method, settingPath)).toBe(outcome);
      expect(reports).toHaveLength(reportCount);
    },
  );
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
    passwordPrompt.signIn = async () => (responses[read] = responses[save] = {});
    expect(await Promise.all([change(), readAndChange()])).toEqual(['done', 'done']);
    expect([...calls].sort()).toEqual([read, read, save, save, save]);
    expect(reports).toHaveLength(2);
  });

  test('drops all waiting changes when the customer cancels the password prompt, and prompts again for the next change', async () => {
    const { responses, calls, passwordPrompt, reports, session } = expired();
    await startSession(session, 'old');
    const slowResponses: (() => void)[] = [];
    responses[save] = () =>
      new Promise((resolve) => slowResponses.push(() => resolve({ status: 401 })));
    const slowChanges = [change(), change()];
    await settled();
    responses[save] = { status: 401 };
    const queue = new SerialQueue();
    const callers = [newCaller(), newCaller(), newCaller()];
    const queued = callers.map((caller, index) =>
      queue.run(() => (index === 1 ? readAndChange(caller) : change(caller))),
    );
    expect(await Promise.all(queued)).toEqual(['givenUp', 'givenUp', 'givenUp']);
    const reload = followUp({} as BlocEvent, callers[0]!.event);
    expect(await load(newCaller(reload))).toBeUndefined();
    expect([calls, reports.length]).toEqual([[save, save, save], 1]);

    passwordPrompt.signIn = async () => (responses[save] = {});
    expect([await change(), reports.length]).toEqual(['done', 2]);
    for (const respond of slowResponses) respond();
    expect([await Promise.all(slowChanges), reports.length]).toEqual([['givenUp', 'givenUp'], 2]);
    expect(calls).toHaveLength(5);
  });

  test('opens the password prompt instead of the login page if the session expires while a change is in flight', async () => {
    const { responses, reports } = expired();
    responses[save] = () => new Promise(() => {});
    jest.useFakeTimers();
    void change();
    void callBackEnd(someCaller, 'get', settingPath, { read: () => 1 });
    await jest.advanceTimersByTimeAsync(2_000);
    expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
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
    expect([await outcomeAfterCancel, reports.length]).toEqual(['lost', 2]);
    expect(reports[1]).toMatchObject({ error: expect.stringMatching('not clear yet whether') });

    passwordPrompt.signIn = async () => (responses[read] = {});
    const outcome = change(newCaller(), { isApplied });
    await jest.advanceTimersByTimeAsync(3_000);
    expect([await outcome, reports.length]).toEqual(['done', 3]);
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
  [
    'repeatedly after a lost response, until the change is applied',
    noResponse,
    8_000,
    'done',
    [0, 1, 3, 7, 10],
    0,
  ],
  [
    'for 10 seconds after a lost response, then reports a failure',
    noResponse,
    15_000,
    'lost',
    [0, 1, 3, 7, 10],
    1,
  ],
  [
    'only once after a refusal, which may be for a duplicate',
    { status: 400 },
    8_000,
    'refused',
    [0],
    1,
  ],
])(
  'checks whether a change was applied: %s',
  async (_, response, appliedAfter, expected, checkTimes, reportCount) => {
    jest.useFakeTimers();
    const { reports } = scriptedBackEnd({ 'POST customer/setting': response });
    const startTime = Date.now();
    const checkedAt: number[] = [];
    const isApplied = async () => {
      const time = Date.now() - startTime;
      checkedAt.push(time / 1000);
      return time >= appliedAfter;
    };
    const outcome = changeAtBackEnd(someCaller, 'post', settingPath, {
      isApplied,
      refusesDuplicates: true,
    });
    await jest.advanceTimersByTimeAsync(20_000);
    expect([await outcome, checkedAt, reports.length]).toEqual([expected, checkTimes, reportCount]);
    jest.useRealTimers();
  },
);

test('sends a change after a lost response only if a check finds that it was not applied yet', async () => {
  const change = 'POST customer/setting';
  const read = 'GET customer/setting';
  const { responses, calls, reports } = scriptedBackEnd({ [change]: {}, [read]: noResponse });
  const load = () => callBackEnd(someCaller, 'get', settingPath, { ...silent, read: () => false });
  await load();
  const sendChange = () => changeAtBackEnd(someCaller, 'post', settingPath, { isApplied: load });
  expect([await sendChange(), reports.length]).toEqual(['refused', 1]);
  responses[read] = {};
  expect([await sendChange(), reports.length]).toEqual(['done', 1]);
  expect(calls).toEqual([read, read, read, change]);

  responses[read] = noResponse;
  await load();
  responses[read] = {};
  const isApplied = async () => (await load()) !== undefined;
  expect(await changeAtBackEnd(someCaller, 'post', settingPath, { isApplied })).toBe('done');
  // The change was not sent again, because it was already applied.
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
