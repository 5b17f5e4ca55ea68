import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import { CommunicationPreference } from '../model/communication_preferences/communication_preference';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settled, statesAfter, untilChangesTimeOut } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { WantedMessages, keyOf } from './comms_pref/wanted_messages';
import { CommsPrefBloc } from './comms_pref_bloc';
import {
  CommsPrefEventFetch,
  CommsPrefEventToggle,
  CommsPrefEventToggleAll,
} from './events/bloc_comms_pref_event';

const get = 'GET settings/communicationpreference/get';
const toggle = 'POST settings/communicationpreference/toggle';
const toggleAll = 'POST settings/communicationpreference/toggleall';

afterEach(() => void jest.useRealTimers());

/**
 * Loads a customer's message preferences. By default, the customer is Ravi, who wants free samples, events and news
 * from winemakers.
 */
async function open(emailAddress = 'ravi.chandrasekaran@example.com') {
  const shop = await localShop({}, { emailAddress });
  const bloc = new CommsPrefBloc();
  await statesAfter(bloc, new CommsPrefEventFetch());

  const isWanted = (each: CommunicationPreference) =>
    WantedMessages.instance().toggleFor(keyOf(each)).shown;
  const shown = () => bloc.preferences.value!.map((row) => row.filter(isWanted).length);
  const choose = (row: number, active: boolean) =>
    bloc.emitEvent(new CommsPrefEventToggle(bloc.preferences.value![row]![0]!, active));
  const chooseAll = (active: boolean): void => bloc.emitEvent(new CommsPrefEventToggleAll(active));
  /** Returns what the page shows after a reload. */
  const stored = async () => {
    await statesAfter(bloc, new CommsPrefEventFetch());
    return shown();
  };
  return { ...shop, bloc, choose, chooseAll, shown, stored };
}

type Page = Awaited<ReturnType<typeof open>>;

test.each<[string, (page: Page) => void, Record<string, ResponseOrHandler>, number[], number]>([
  ['one on', ({ choose }) => choose(1, true), {}, [3, 1, 0, 3, 3], 0],
  [
    'one on, which is refused',
    ({ choose }) => choose(1, true),
    { [toggle]: { status: 400 } },
    [3, 0, 0, 3, 3],
    1,
  ],
  [
    'one on, off and on again, and another one off',
    ({ choose }) => [true, false, true].map((active) => choose(1, active)) && choose(0, false),
    {},
    [2, 1, 0, 3, 3],
    0,
  ],
  ['all off', ({ chooseAll }) => chooseAll(false), {}, [0, 0, 0, 0, 0], 0],
  [
    'all off, which fails',
    ({ chooseAll }) => chooseAll(false),
    { [toggleAll]: noResponse },
    [3, 0, 0, 3, 3],
    1,
  ],
  [
    'one on, all off, and another one on',
    ({ choose, chooseAll }) => {
      choose(1, true);
      chooseAll(false);
      choose(2, true);
    },
    {},
    [0, 0, 1, 0, 0],
    0,
  ],
  [
    'one off and on again, and then all off',
    ({ choose, chooseAll }) => {
      choose(0, false);
      choose(0, true);
      chooseAll(false);
    },
    {},
    [0, 0, 0, 0, 0],
    0,
  ],
  [
    'all on, and then all off',
    ({ chooseAll }) => [true, false].forEach(chooseAll),
    {},
    [0, 0, 0, 0, 0],
    0,
  ],
])(
  'shows the same preferences as the back end after the customer has turned %s',
  async (_, act, responses, expected, failures) => {
    const page = await open();
    Object.assign(page.responses, responses);
    let inFlight = 0;
    let maxInFlight = 0;
    for (const call of [toggle, toggleAll]) {
      const response = page.responses[call] ?? page.ownResponse;
      page.responses[call] = async (request) => {
        maxInFlight = Math.max(maxInFlight, ++inFlight);
        await new Promise((resolve) => setTimeout(resolve));
        inFlight--;
        return typeof response === 'function' ? response(request) : response;
      };
    }
    jest.useFakeTimers();
    act(page);
    await untilChangesTimeOut();
    expect([page.shown(), maxInFlight]).toEqual([expected, 1]);
    expect(await page.stored()).toEqual(expected);
    expect(page.reports).toHaveLength(failures);
  },
);

test.each([
  [new CommsPrefEventToggleAll(false), 'Unable to toggle all communication preferences'],
  [
    new CommsPrefEventToggle(
      CommunicationPreference.fromJson({
        communicationMethod: { name: 'EMAIL' },
        communicationPreferenceType: { name: 'OFFERS' },
      }),
      true,
    ),
    'Unable to toggle communication preference',
  ],
])(
  'shows a standard error when the back end refuses a change without giving a reason',
  async (event, error) => {
    const { responses, bloc, reports } = await open();
    responses[toggle] = responses[toggleAll] = { body: '{"metaData":{"responseCode":500}}' };
    await statesAfter(bloc, event);
    expect(reports).toMatchObject([{ error }]);
  },
);

test('shows a changed preference at once, and ignores the stale response to an earlier load', async () => {
  const { bloc, choose, holdResponses, shown } = await open();
  const release = holdResponses(get);
  bloc.emitEvent(new CommsPrefEventFetch());
  await settled();
  choose(1, true);
  await settled();
  expect(shown()).toEqual([3, 1, 0, 3, 3]);
  await release(0);
  expect(shown()).toEqual([3, 1, 0, 3, 3]);
});

test.each<[string, (page: Page) => void, number[]]>([
  ['toggle', ({ choose }) => choose(1, true), [3, 1, 0, 3, 3]],
  ['toggleall', ({ chooseAll }) => chooseAll(false), [0, 0, 0, 0, 0]],
])(
  'shows a changed preference if the back end handles its "%s" request after the connection was lost',
  async (name, act, expected) => {
    const page = await open();
    const path = `settings/communicationpreference/${name}`;
    await page.control('fault', { method: 'POST', path, fault: 'late', value: 8_000 });
    jest.useFakeTimers();
    act(page);
    await untilChangesTimeOut();
    expect([page.shown(), page.reports]).toEqual([expected, []]);
  },
);

test('drops queued changes on sign-out instead of sending them for the next customer', async () => {
  const { calls, choose, chooseAll, holdResponses, session } = await open();
  const release = holdResponses(toggle);
  choose(0, false);
  choose(0, true);
  choose(1, true);
  chooseAll(true);
  await settled();
  await session.logout();
  await session.login(demoCustomer.password, undefined, undefined, {
    customerEmail: 'samuel.whitlock@example.com',
  });
  calls.length = 0;
  await release(0);
  await settled();
  expect(calls).toEqual([]);
});

test('shows an empty list of preferences without an error', async () => {
  const { responses, bloc } = await open('oliver.brandt@example.com');
  expect(bloc.preferences).toMatchObject({ value: [], hasFailed: false });
  responses[get] = noResponse;
  await statesAfter(bloc, new CommsPrefEventFetch());
  expect(bloc.preferences).toMatchObject({ value: [], hasFailed: true });
});
