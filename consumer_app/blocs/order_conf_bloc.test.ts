import { noResponse } from '../testing/back_end';
import { flagsSet, settled, statesAfter, untilChangesTimeOut } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  OrderConfEventFetchUpsell,
  OrderConfEventToggleCommPref,
} from './events/bloc_order_conf_event';
import { OrderConfBloc } from './order_conf_bloc';

afterEach(() => void jest.useRealTimers());

const toggle = 'POST settings/communicationpreference/togglegroup';

async function afterOrder(emailAddress?: string) {
  const backEnd = await localShop({}, { emailAddress });
  const bloc = new OrderConfBloc();
  const states = await statesAfter(bloc, new OrderConfEventFetchUpsell(1, []));
  return { ...backEnd, bloc, flags: states.map(flagsSet).at(-1) };
}

test.each([
  ['emma.harding@example.com', [true, true, true]],
  ['ravi.chandrasekaran@example.com', [false, true, false]],
  ['samuel.whitlock@example.com', [false, false, false]],
])(
  'offers a group of messages only if the editors have published a page for it (signed in as %s)',
  async (emailAddress, shown) => {
    const { bloc, flags, reports } = await afterOrder(emailAddress);
    expect([bloc.showFreeSamples, bloc.showOffers, bloc.showCommunityNews]).toEqual(shown);
    expect(flags).toEqual(
      shown.includes(true) ? ['isLoaded', 'showCommsPrefResubscribe'] : ['isLoaded'],
    );
    expect(reports).toEqual([]);
  },
);

test.each([
  ['has one, which is used', undefined, 310_802],
  ['has none', { data: { addresses: [] } }, undefined],
])(
  'offers Wine Cellaro after an order only to customers with a suitable delivery address: the customer %s',
  async (_, addresses, id) => {
    const object = { name: 'upsellSubscriptionCode', objectType: 's', labelText: 'WINE_CELLARO' };
    await localShop(
      {
        'GET content/assortment': { data: { objects: [object] } },
        ...(addresses && { 'GET customer/addresses': addresses }),
      },
      { emailAddress: 'isla.moncrieff@example.com' },
    );
    const states = await statesAfter(new OrderConfBloc(), new OrderConfEventFetchUpsell(1, []));
    const { isLoaded, offer } = states.at(-1)!;
    expect([isLoaded, offer && 'address' in offer ? offer.address.id : offer]).toEqual([true, id]);
  },
);

test('leaves out a group of messages if the back end returns none of its preferences', async () => {
  const { bloc } = await afterOrder();
  expect(bloc.offersGroup?.commsPreferences).toHaveLength(6);
  const { responses } = await localShop();
  responses['GET settings/communicationpreference/get'] = {
    data: { communicationPreferences: [null, [null]] },
  };
  const states = await statesAfter(bloc, new OrderConfEventFetchUpsell(1, []));
  expect([bloc.offersGroup, states.map(flagsSet).at(-1)]).toEqual([
    undefined,
    ['isLoaded', 'showCommsPrefResubscribe'],
  ]);
});

test.each([
  ['a tap', [true], [], true],
  ['a tap that fails', [true], [0], false],
  ['on and off again', [true, false], [], false],
  ['on, and off, which fails', [true, false], [1], true],
  ['on, which fails, and off', [true, false], [0], false],
])(
  'shows the value that the back end has stored after these taps on a toggle: %s',
  async (_, taps, failures, outcome) => {
    const { responses, bloc } = await afterOrder();
    const group = bloc.offersGroup!;
    let sent = 0;
    let stored = false;
    responses[toggle] = async ({ body }) => {
      const isLost = (failures as number[]).includes(sent++);
      // Make the first request the slowest: sent in parallel, the requests would arrive out of order.
      await new Promise((resolve) => setTimeout(resolve, sent === 1 ? 20 : 0));
      if (isLost) return noResponse();
      stored = JSON.parse(String(body)).every((each: { active: boolean }) => each.active);
      return {};
    };
    responses['GET settings/communicationpreference/get'] = () => {
      const row = group.commsPreferences.map((each) => ({ ...each.toJson(), active: stored }));
      return { data: { communicationPreferences: [row] } };
    };
    jest.useFakeTimers();
    for (const active of taps) bloc.emitEvent(new OrderConfEventToggleCommPref(group, active));
    await settled();
    expect(group.shown).toBe(taps.at(-1));
    await untilChangesTimeOut();
    expect([group.shown, stored]).toEqual([outcome, outcome]);
  },
);
