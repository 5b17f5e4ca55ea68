import { seedDeals } from '../../local_backend/shop/seed/deals';
import type { DealName } from '../../local_backend/shop/seed/deals';
import { pendingChanges } from '../services/pending_changes';
import { endLifetime } from '../shared/singletons';
import { noResponse, unreachable } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import {
  MarketplaceEventBid,
  MarketplaceEventFetch,
  MarketplaceEventFetchLatest,
} from './events/bloc_marketplace_event';
import { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import { MarketplaceBloc } from './marketplace_bloc';

const path = 'pitch/bidCurrent';

const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);

/** Opens the page of the group deal that the shop features. */
async function openDeal(latest: DealName | 'none' = 'belowMinimum') {
  const shop = await localShop();
  await shop.control('deal', { latest });
  jest.useFakeTimers();
  const bloc = new MarketplaceBloc();
  bloc.emitEvent(new MarketplaceEventFetchLatest());
  await seconds(2.1);
  const { bids } = shop.shop.shop.customers[0]!;
  const previous = bids.length;
  return {
    ...shop,
    bloc,
    bid: () => bloc.emitEvent(new MarketplaceEventBid(bloc.currentState!.pitch!)),
    bids: () => bids.length - previous,
    reload: () => bloc.emitEvent(new MarketplaceEventFetch(bloc.pitchId!)),
    dialogs: () =>
      shop.reports.map((report) =>
        report instanceof AuthenticationEventNetworkError
          ? [report.error, report.request.event !== undefined]
          : report,
      ),
  };
}

afterEach(() => void jest.useRealTimers());

const ended = 'This deal has ended, so we could not take your bid.';

test.each<[string, object | undefined, number, bids: number, errors: string[]]>([
  ['accepted', undefined, 0.1, 1, []],
  ['accepted after a delay', { fault: 'slow', value: 20_000 }, 21, 1, []],
  ['accepted, but the response is lost', { fault: 'lost' }, 0.1, 1, []],
  ['accepted after the connection was lost', { fault: 'late', value: 20_000 }, 31, 1, []],
  ['refused because the OS has resent it', { fault: 'lostSilently' }, 0.1, 1, []],
  ['intercepted by an HTML login page', { fault: 'text', value: '<html>' }, 31, 0, [unreachable]],
  ['never received', { fault: 'drop' }, 31, 0, [unreachable]],
  ['refused', { fault: 'status', value: 400, message: ended }, 0.1, 0, [ended]],
])(
  'bids at most once on a double tap, and shows the bid only if the back end has stored it, when the bid is %s',
  async (_, fault, time, bids, errors) => {
    const deal = await openDeal('onePerCustomer');
    if (fault) await deal.control('fault', { method: 'POST', path, ...fault });
    const release = deal.holdResponses(`GET pitch/${seedDeals.onePerCustomer.id}`);
    deal.reload();
    await seconds(0);
    delete deal.responses[`GET pitch/${seedDeals.onePerCustomer.id}`];
    deal.bid();
    deal.bid();
    await seconds(time);
    // This response is stale: the app had requested the deal before it sent the bid.
    void release(0);
    await seconds(0.1);
    expect(deal.bids()).toBe(bids);
    expect(deal.bloc.currentState).toMatchObject({
      hasBid: bids === 1,
      isBidding: false,
      hasNetworkFailure: false,
    });
    // The error offers "Retry" only after a refusal. Without a valid response, the back end may have accepted the bid,
    // so a retry could bid twice.
    expect(deal.dialogs()).toEqual(errors.map((text) => [text, text === ended]));
  },
);

test('offers no second bid while the result of the first one is unknown', async () => {
  const { responses, bid, bloc, dialogs, ownResponse, reload } = await openDeal();
  const read = `GET pitch/${bloc.pitchId}`;
  responses[`POST ${path}`] = async (request) => {
    await ownResponse(request);
    responses[read] = noResponse;
    return noResponse();
  };
  bid();
  await seconds(31);
  expect(bloc.currentState).toMatchObject({ pitch: undefined, hasNetworkFailure: true });
  expect(dialogs()).toEqual([[unreachable, false]]);
  delete responses[read];
  reload();
  await seconds(0);
  expect(bloc.currentState).toMatchObject({ hasBid: true, hasNetworkFailure: false });
});

test('reports a refused bid in the app, even if the customer has already bid on the website', async () => {
  const { bid, bloc, dialogs, shop } = await openDeal('onePerCustomer');
  const [customer] = shop.shop.customers;
  customer!.bids.push({ ...customer!.bids[0]!, pitchId: bloc.pitchId! });
  bid();
  await seconds(0.1);
  expect(dialogs()).toEqual([[expect.stringContaining('You have bid on this deal'), true]]);
  expect(bloc.currentState).toMatchObject({ hasBid: true, hasNetworkFailure: false });
});

test('still shows the deal after two bids that never reached the back end', async () => {
  const { responses, bid, bloc, dialogs } = await openDeal();
  responses[`POST ${path}`] = noResponse;
  bid();
  await seconds(31);
  bid();
  await seconds(31);
  expect(dialogs()).toEqual([
    [unreachable, false],
    [unreachable, false],
  ]);
  expect(bloc.currentState).toMatchObject({ pitch: expect.anything(), hasNetworkFailure: false });
});

test('offers no second bid when the page is reopened while a bid is in flight', async () => {
  const { bid, bids, bloc, control } = await openDeal();
  await control('fault', { method: 'POST', path, fault: 'slow', value: 20_000 });
  bid();
  await seconds(1);
  bloc.dispose();
  jest.spyOn(console, 'log').mockImplementation();
  const next = new MarketplaceBloc();
  next.emitEvent(new MarketplaceEventFetchLatest());
  await seconds(5);
  expect(next.currentState).toMatchObject({ isBidding: true, pitch: expect.anything() });
  next.emitEvent(new MarketplaceEventBid(next.currentState!.pitch!));
  await seconds(20);
  expect(next.currentState).toMatchObject({
    isBidding: false,
    hasBid: true,
    // The reopened page loaded the deal later than the closed page, and must keep its own, higher number of sold cases.
    pitchProgress: { numberSold: seedDeals.belowMinimum.bids + 1 },
  });
  expect(bids()).toBe(1);
});

test('offers no second bid when the app is relaunched while a bid is in flight', async () => {
  const { bid, bids, control } = await openDeal();
  await control('fault', { method: 'POST', path, fault: 'late', value: 20_000 });
  bid();
  await seconds(1);
  endLifetime('customer');
  const next = new MarketplaceBloc();
  next.emitEvent(new MarketplaceEventFetchLatest());
  await seconds(5);
  expect(next.currentState).toMatchObject({ isBidding: true });
  next.emitEvent(new MarketplaceEventBid(next.currentState!.pitch!));
  await seconds(25);
  expect(next.currentState).toMatchObject({ isBidding: false, hasBid: true });
  expect(bids()).toBe(1);
});

test("keeps the signed-in customer's pending bid when the response to the previous customer's bid arrives", async () => {
  const { bid, bloc, holdResponses, session } = await openDeal();
  const release = holdResponses(`POST ${path}`);
  bid();
  await seconds(0.1);
  await session.login('Vineyard7!', undefined, undefined, {
    customerEmail: 'isla.moncrieff@example.com',
  });
  new MarketplaceBloc().emitEvent(new MarketplaceEventBid(bloc.currentState!.pitch!));
  await seconds(0.1);
  void release(0);
  await seconds(0.1);
  expect(await pendingChanges.find(`bid_${bloc.pitchId}`)).toBeDefined();
});

test('still shows the first bid when a second one is refused', async () => {
  const { bid, bids, bloc, dialogs } = await openDeal('onePerCustomer');
  bid();
  await seconds(0.1);
  bid();
  await seconds(0.1);
  expect(bids()).toBe(1);
  expect(bloc.currentState!.hasBid).toBe(true);
  expect(dialogs()).toEqual([[expect.stringContaining('You have bid on this deal'), true]]);
});

test('reports no error when there is no group deal', async () => {
  const { bloc, dialogs } = await openDeal('none');
  expect(bloc.currentState).toMatchObject({ hasNoDeal: true, hasNetworkFailure: false });
  expect(dialogs()).toEqual([]);
});

test('shows the selling points that the editors have written, even after a reload', async () => {
  const { bloc, reload } = await openDeal();
  const points = [expect.stringMatching(/^Twelve bottles/), expect.anything(), expect.anything()];
  expect(bloc.currentState!.pitch!.sellingPoints).toEqual(points);
  reload();
  await seconds(0.1);
  expect(bloc.currentState!.pitch!.sellingPoints).toEqual(points);
  const other = await openDeal('aboveMinimum');
  expect(other.bloc.currentState!.pitch!.sellingPoints[0]).toMatch(/^Reds for every evening/);
});
