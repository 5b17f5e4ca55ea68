import { endLifetime } from '../shared/singletons';
import { noResponse, unreachable } from '../testing/back_end';
import type { ScriptedResponse } from '../testing/back_end';
import { settled, untilChangesTimeOut } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { BasketBloc } from './basket_bloc';
import type { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import { BasketEventFetch, BasketEventFetchSummary } from './events/bloc_basket_event';
import { FreeBottleEventFetch, FreeBottleEventSwap } from './events/bloc_free_bottle_event';
import { HomeEventFetchPromo } from './events/bloc_home_event';
import { FreeBottleBloc } from './free_bottle_bloc';
import { HomePromo } from './home/home_promos';
import { HomeBloc } from './home_bloc';

const offerId = 7301;
const [cava, sweet, soldOutWine] = [20133, 20123, 20106];
const swap = 'POST free-bottle-detail/swap';
const offers = 'GET customer/free-bottle-detail/all';

const soldOutMessage =
  "Sorry! We've run out of That wine. But don't worry, you can swap it for something just as delicious...";

const swapFor = (productId: number) => new FreeBottleEventSwap(offerId, productId, 'That wine');

async function openShop() {
  const shop = await localShop();
  const [basket, bloc, home] = [
    BasketBloc.instance(),
    FreeBottleBloc.instance(),
    HomeBloc.instance(),
  ];
  home.emitEvent(new HomeEventFetchPromo());
  basket.emitEvent(new BasketEventFetch({ showFetching: true, skipIfRecent: true }));
  basket.emitEvent(new BasketEventFetchSummary({ skipIfRecent: true }));
  await settled();

  const send = async (event: FreeBottleEventSwap | FreeBottleEventFetch) => {
    bloc.emitEvent(event);
    await settled();
  };
  /** Returns the sample that the carousel shows, the sample in the basket, and the total quantity in the basket. */
  const shownSamples = () => {
    const sample = home.promos?.find(({ kind }) => kind === HomePromo.freeBottle);
    const chosen = sample?.kind === HomePromo.freeBottle && sample.item.freeBottle?.chosenProductId;
    const line = basket.cart?.presentItems.find(({ freeBottleId }) => freeBottleId === offerId);
    return [chosen, line?.productId, basket.cartSummary?.totalQuantity ?? 0];
  };
  return { ...shop, bloc, home, shownSamples, send };
}

afterEach(() => {
  jest.useRealTimers();
  endLifetime('customer');
});

type Shop = Awaited<ReturnType<typeof openShop>>;

test.each<[string, (shop: Shop) => Promise<unknown>, number, number | undefined, string[]]>([
  ['chosen', ({ send }) => send(swapFor(cava)), cava, cava, []],
  ['swapped', ({ send }) => send(swapFor(cava)).then(() => send(swapFor(sweet))), sweet, sweet, []],
  [
    'refused',
    ({ send }) => send(swapFor(1)),
    cava,
    undefined,
    ['That one is not part of this offer.'],
  ],
  ['sold out', ({ send }) => send(swapFor(soldOutWine)), cava, undefined, [soldOutMessage]],
  [
    'sold out, reported with another status',
    async ({ control, send }) => {
      const code = { fault: 'code', value: 800 };
      await control('fault', { method: 'POST', path: 'free-bottle-detail/swap', ...code });
      await send(swapFor(sweet));
    },
    cava,
    undefined,
    [soldOutMessage],
  ],
  [
    'chosen after the connection was lost',
    async ({ control, send }) => {
      const delayedRequest = { fault: 'late', value: 8_000 };
      await control('fault', {
        method: 'POST',
        path: 'free-bottle-detail/swap',
        ...delayedRequest,
      });
      jest.useFakeTimers();
      await send(swapFor(sweet));
      await untilChangesTimeOut();
    },
    sweet,
    sweet,
    [],
  ],
  [
    'swapped before the first choice had reached the shop',
    async ({ control, send }) => {
      const delayedRequest = { fault: 'late', value: 8_000 };
      await control('fault', {
        method: 'POST',
        path: 'free-bottle-detail/swap',
        ...delayedRequest,
      });
      jest.useFakeTimers();
      await send(swapFor(cava));
      await send(swapFor(sweet));
      await untilChangesTimeOut();
    },
    sweet,
    sweet,
    [],
  ],
  [
    'lost, and then retried',
    async ({ control, send }) => {
      await control('fault', { method: 'POST', path: 'free-bottle-detail/swap', fault: 'drop' });
      const event = swapFor(sweet);
      jest.useFakeTimers();
      await send(event);
      await untilChangesTimeOut();
      await send(event);
    },
    sweet,
    sweet,
    [unreachable],
  ],
  [
    'swapped while the previous offers were still loading',
    async ({ holdResponses, send }) => {
      const release = holdResponses(offers);
      await send(new FreeBottleEventFetch({ skipIfRecent: false }));
      await send(swapFor(sweet));
      await release(1);
      await release(0);
    },
    sweet,
    sweet,
    [],
  ],
])(
  'shows the same free sample on all pages when the sample was %s',
  async (_, act, chosen, inBasket, messages) => {
    const shop = await openShop();
    expect(shop.shownSamples()).toEqual([cava, undefined, 0]);
    await act(shop);
    expect(shop.shownSamples()).toEqual([chosen, inBasket, inBasket ? 1 : 0]);
    expect(shop.bloc.currentState).toMatchObject({ isSwapping: false, isFetching: false });
    const errors = shop.reports.map((report) => (report as AuthenticationEventNetworkError).error);
    expect(errors).toEqual(messages);
  },
);

test('keeps the offered samples when a reload fails, and retries on the next visit', async () => {
  const { responses, bloc, calls, home, send } = await openShop();
  const count = () => calls.filter((call) => call === offers).length;
  await send(new FreeBottleEventFetch({ skipIfRecent: true }));
  expect(count()).toBe(1);

  responses[offers] = noResponse;
  await send(new FreeBottleEventFetch({ skipIfRecent: false }));
  expect(bloc.currentState).toMatchObject({ hasNetworkFailure: true });
  expect(home.promos?.map(({ kind }) => kind)).toContain(HomePromo.freeBottle);
  delete responses[offers];
  await send(new FreeBottleEventFetch({ skipIfRecent: true }));
  expect(bloc.currentState).toMatchObject({ hasNetworkFailure: false });
});

test.each<[string, ScriptedResponse]>([
  ['refuses the request', { status: 400 }],
  ['returns an empty response', { body: '' }],
  ['returns no list', { data: {} }],
])('offers no free samples when the shop %s', async (_, response) => {
  const { responses, bloc, home, send } = await openShop();
  responses[offers] = response;
  // After status 400, `HttpService` sends the request a second time. Wait for the second response.
  jest.useFakeTimers({ advanceTimers: true });
  await send(new FreeBottleEventFetch({ skipIfRecent: false }));
  await jest.advanceTimersByTimeAsync(2000);
  expect(bloc.currentState).toMatchObject({ hasNetworkFailure: false });
  expect(home.promos?.map(({ kind }) => kind)).not.toContain(HomePromo.freeBottle);
});

test.each<[string, ScriptedResponse]>([
  ['is not JSON', { body: '<html></html>' }],
  ['has a value of the wrong type', { data: { data: 'none' } }],
])(
  'keeps the offered samples, and shows no error, if the response to a reload %s',
  async (_, response) => {
    const { responses, bloc, home, reports, send } = await openShop();
    responses[offers] = response;
    await send(new FreeBottleEventFetch({ skipIfRecent: false }));
    expect(bloc.currentState).toMatchObject({ hasNetworkFailure: true });
    expect(home.promos?.map(({ kind }) => kind)).toContain(HomePromo.freeBottle);
    expect(reports).toEqual([]);
  },
);

test('shows the swap of a sample as in progress until the offered samples have reloaded', async () => {
  const { bloc, holdResponses, send } = await openShop();
  const [releaseSwap, releaseOffers] = [holdResponses(swap), holdResponses(offers)];
  await send(swapFor(sweet));
  expect(bloc.currentState?.isSwapping).toBe(true);
  await releaseSwap(0);
  expect(bloc.currentState?.isSwapping).toBe(true);
  await releaseOffers(0);
  expect(bloc.currentState?.isSwapping).toBe(false);
});
