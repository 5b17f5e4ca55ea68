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

/** A customer sees the deal that the shop shows first. */
async function openDeal(latest: DealName | 'none' = 'belowMinimum') {
  const shop = await localShop();
  await shop.control('deal', { latest });
  jest.useFakeTimers();
  const bloc = new MarketplaceBloc();
  bloc.emitEvent(new MarketplaceEventFetchLatest());
  await seconds(2.1);
  const { bids } = shop.shop.shop.customers[0]!;
  const former = bids.length;
  return {
    ...shop,
    bloc,
    bid: () => bloc.emitEvent(new MarketplaceEventBid(bloc.currentState!.pitch!)),
    bids: () => bids.length - former,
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

test.each<[string, object | undefined, number, bids: number, told: string[]]>([
  ['taken', undefined, 0.1, 1, []],
  ['taken late', { fault: 'slow', value: 20_000 }, 21, 1, []],
  ['taken, but its answer is lost', { fault: 'lost' }, 0.1, 1, []],
  ['taken after the connection was cut', { fault: 'late', value: 20_000 }, 31, 1, []],
  ['refused because the phone has sent it twice', { fault: 'lostSilently' }, 0.1, 1, []],
  ['answered with a page of HTML', { fault: 'text', value: '<html>' }, 31, 0, [unreachable]],
  ['never taken', { fault: 'drop' }, 31, 0, [unreachable]],
  ['refused', { fault: 'status', value: 400, message: ended }, 0.1, 0, [ended]],
])('a bid that is %s', async (_, fault, time, bids, told) => {
  const deal = await openDeal('onePerCustomer');
  if (fault) await deal.control('fault', { method: 'POST', path, ...fault });
  const answer = deal.hold(`GET pitch/${seedDeals.onePerCustomer.id}`);
  deal.reload();
  await seconds(0);
  delete deal.answers[`GET pitch/${seedDeals.onePerCustomer.id}`];
  deal.bid();
  deal.bid();
  await seconds(time);
  // What was read before the bid comes after it.
  void answer(0);
  await seconds(0.1);
  expect(deal.bids()).toBe(bids);
  expect(deal.bloc.currentState).toMatchObject({
    hasBid: bids === 1,
    isBidding: false,
    hasNetworkFailure: false,
  });
  // Only after a refusal is it certain that "Retry" does not bid a second time.
  expect(deal.dialogs()).toEqual(told.map((text) => [text, text === ended]));
});

test('while nobody can tell what came of a bid no other one is offered', async () => {
  const { answers, bid, bloc, dialogs, ownResponse, reload } = await openDeal();
  const read = `GET pitch/${bloc.pitchId}`;
  answers[`POST ${path}`] = async (request) => {
    await ownResponse(request);
    answers[read] = noResponse;
    return noResponse();
  };
  bid();
  await seconds(31);
  expect(bloc.currentState).toMatchObject({ pitch: undefined, hasNetworkFailure: true });
  expect(dialogs()).toEqual([[unreachable, false]]);
  delete answers[read];
  reload();
  await seconds(0);
  expect(bloc.currentState).toMatchObject({ hasBid: true, hasNetworkFailure: false });
});

test('reports a refused bid after another bid was placed on the website', async () => {
  const { bid, bloc, dialogs, shop } = await openDeal('onePerCustomer');
  const [customer] = shop.shop.customers;
  customer!.bids.push({ ...customer!.bids[0]!, pitchId: bloc.pitchId! });
  bid();
  await seconds(0.1);
  expect(dialogs()).toEqual([[expect.stringContaining('You have bid on this deal'), true]]);
  expect(bloc.currentState).toMatchObject({ hasBid: true, hasNetworkFailure: false });
});

test('shows the deal after a second lost bid', async () => {
  const { answers, bid, bloc, dialogs } = await openDeal();
  answers[`POST ${path}`] = noResponse;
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

test('a page that is opened again while a bid is on its way offers no second one', async () => {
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
    // As this page has read it, and not the one that was left.
    pitchProgress: { numberSold: seedDeals.belowMinimum.bids + 1 },
  });
  expect(bids()).toBe(1);
});

test('no second bid is offered when the app was closed with one on its way', async () => {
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

test('what comes of a former customer’s bid does not hide that the next one’s is on its way', async () => {
  const { bid, bloc, hold, session } = await openDeal();
  const answer = hold(`POST ${path}`);
  bid();
  await seconds(0.1);
  await session.login('Vineyard7!', undefined, undefined, {
    customerEmail: 'isla.moncrieff@example.com',
  });
  new MarketplaceBloc().emitEvent(new MarketplaceEventBid(bloc.currentState!.pitch!));
  await seconds(0.1);
  void answer(0);
  await seconds(0.1);
  expect(await pendingChanges.find(`bid_${bloc.pitchId}`)).toBeDefined();
});

test('a refusal leaves an earlier bid as it was', async () => {
  const { bid, bids, bloc, dialogs } = await openDeal('onePerCustomer');
  bid();
  await seconds(0.1);
  bid();
  await seconds(0.1);
  expect(bids()).toBe(1);
  expect(bloc.currentState!.hasBid).toBe(true);
  expect(dialogs()).toEqual([[expect.stringContaining('You have bid on this deal'), true]]);
});

test('without a deal nothing has gone wrong', async () => {
  const { bloc, dialogs } = await openDeal('none');
  expect(bloc.currentState).toMatchObject({ hasNoDeal: true, hasNetworkFailure: false });
  expect(dialogs()).toEqual([]);
});

test('the editors’ points take the place of the deal’s own, also when it is read again', async () => {
  const { bloc, reload } = await openDeal();
  const points = [expect.stringMatching(/^Twelve bottles/), expect.anything(), expect.anything()];
  expect(bloc.currentState!.pitch!.sellingPoints).toEqual(points);
  reload();
  await seconds(0.1);
  expect(bloc.currentState!.pitch!.sellingPoints).toEqual(points);
  const other = await openDeal('aboveMinimum');
  expect(other.bloc.currentState!.pitch!.sellingPoints[0]).toMatch(/^Reds for every evening/);
});
