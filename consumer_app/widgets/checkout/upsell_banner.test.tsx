import { act, screen, userEvent } from '@testing-library/react-native';
import { BasketBloc } from '../../blocs/basket_bloc';
import { BasketEventFetchSummary } from '../../blocs/events/bloc_basket_event';
import { UpdateCartEventAdd } from '../../blocs/events/bloc_update_cart_event';
import { UpdateCartBloc } from '../../blocs/update_cart_bloc';
import { preferences } from '../../platform/preferences.fake';
import { checkoutRoutes } from '../../routes/checkout_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { openCheckout } from '../../testing/open_checkout';
import { press } from '../../testing/press';
import { settle } from '../../testing/settle';
import { textOnScreen } from '../../testing/text_on_screen';

const content = 'GET content/assortment';

afterEach(() => {
  endLifetime('app');
  endLifetime('customer');
  preferences.reset();
});

const openWith = (item: string, responses?: Record<string, ResponseOrHandler>) =>
  openCheckout('emma.harding@example.com', responses, { 'wine-liked': 5, [item]: 1 });

const button = (name: RegExp) => screen.queryByRole('button', { name });
const textOf = (name: RegExp) => {
  const [text] = screen.queryAllByText(name).map(({ props }) => props.children as string);
  return text;
};

test.each([
  ['proposes a wine at the checkout', 'wine-film', 'Add to basket - £13.49'],
  ['proposes a pack of three at the checkout', 'wine-magnum', 'Add to basket - £29.49'],
  ['proposes nothing at the checkout if the proposed wine is sold out', 'wine-no-score', undefined],
  [
    'proposes nothing at the checkout if only the website sells the proposed wine',
    'wine-one-price',
    undefined,
  ],
  ['proposes nothing at the checkout if the shop has no proposal', 'wine-half-bottle', undefined],
])('%s', async (_, item, label) => {
  await openWith(item);
  expect(textOf(/^Add to basket/)).toBe(label);
});

test.each<[string, ResponseOrHandler]>([
  ['loads slowly', () => new Promise(() => {})],
  ['fails to load', noResponse],
  ['cannot be parsed', { data: { objects: [{ name: 'upsellProduct' }] } }],
])(
  'opens the checkout without an error if the product to propose there %s',
  async (_, response) => {
    const { reports } = await openWith('wine-film', { [content]: response });
    expect(button(/^Buy now/)).toBeOnTheScreen();
    expect([button(/^Add to basket/), reports]).toEqual([null, []]);
  },
);

test('shows the proposed product below the prices if it loads late, to prevent a layout shift', async () => {
  let respond!: () => void;
  const { ownResponse } = await openWith('wine-film', {
    [content]: async (request) => {
      const isProposal = request.url.includes('upsell-content');
      if (isProposal) await new Promise<void>((resolve) => void (respond = resolve));
      return ownResponse(request);
    },
  });
  const before = textOnScreen();
  await act(async () => respond());
  await settle();
  const after = textOnScreen();
  expect(after.slice(0, after.indexOf('One more for the cook?'))).toEqual(
    before.slice(
      0,
      before.findIndex((text) => text.startsWith('Buy now')),
    ),
  );
});

test('no longer proposes a wine once it is in the basket, even if the response to "Add to basket" was lost', async () => {
  const { responses, control } = await openWith('wine-film');
  const checkout = 'GET cart/checkoutdetails';
  await control('fault', { method: 'POST', path: 'cart/add', fault: 'lost' });
  responses[checkout] = noResponse;
  await userEvent.press(button(/^Add to basket/)!);
  await settle();
  delete responses[checkout];
  while (button(/^Ok$/)) {
    await userEvent.press(button(/^Ok$/)!);
    await settle();
  }
  await userEvent.press(button(/^Tap to refresh/)!);
  await settle();
  expect([textOf(/^Buy now/), button(/^Add to basket/)]).toEqual(['Buy now - £25.43', null]);
});

test.each([
  ['adds one bottle after a double tap on "Add to basket"', undefined, 1, '£25.43'],
  [
    'adds one bottle after a double tap on "Add to basket" if the response is lost',
    { fault: 'lost' },
    1,
    '£25.43',
  ],
  [
    'adds one bottle after a double tap on "Add to basket" if the request reaches the back end late',
    { fault: 'late', value: 8_000 },
    1,
    '£25.43',
  ],
  [
    'adds nothing after a double tap on "Add to basket" if the request is lost',
    { fault: 'drop' },
    0,
    '£18.93',
  ],
  [
    'adds nothing after a double tap on "Add to basket" if the back end refuses',
    { fault: 'status', value: 299 },
    0,
    '£18.93',
  ],
])('%s', async (_, fault, bottles, total) => {
  const { control, holdResponses, shop } = await openWith('wine-film');
  if (fault) await control('fault', { method: 'POST', path: 'cart/add', ...fault });
  // The basket's responses are slow, so its badge still shows the old number when the checkout has reloaded. When this
  // number changes, the checkout must not reload a second time.
  const slow = { fault: 'slow', value: 300, times: 9 };
  await control('fault', { method: 'GET', path: 'cart/details', ...slow });
  const release = holdResponses('GET cart/checkoutdetails');
  const addButton = button(/^Add to basket/)!;
  await userEvent.press(addButton);
  await userEvent.press(addButton);
  await settle(11_000);
  // "Buy now" is hidden while the total is stale.
  expect(button(/^Buy now/)).toBeNull();
  await act(() => void release(0));
  await settle();
  const { basket } = shop.shop.customerByEmail('emma.harding@example.com')!;
  const added = basket.catalogue.byUrl('wine-many-prices')!;
  expect(basket.lines.find(({ productId }) => productId === added.id)?.quantity ?? 0).toBe(bottles);
  expect(textOf(/ added to your basket$/)).toBe(
    bottles > 0 ? `${added.name} added to your basket` : undefined,
  );
  if (button(/^Ok$/)) await userEvent.press(button(/^Ok$/)!);
  await settle();
  expect(textOf(/^Buy now/)).toBe(`Buy now - ${total}`);
  expect(button(/^Add to basket/) !== null).toBe(bottles === 0);
});

test('adds one bottle when the customer taps "Add to basket" again after the first request was applied late', async () => {
  const { control } = await openWith('wine-film');
  const late = { fault: 'late', value: 15_000 };
  await control('fault', { method: 'POST', path: 'cart/add', ...late });
  await press(/^Add to basket/);
  await settle(11_000);
  expect(textOf(/^Buy now/)).toBe('Buy now - £18.93');
  await settle(5_000);
  await press(/^Add to basket/);
  expect(textOf(/^Buy now/)).toBe('Buy now - £25.43');
});

test.each([
  ['adds another bottle', 'the reload has shown the first one', false, '£38.92'],
  [
    'adds no second bottle',
    'the customer had closed the checkout before the reload',
    true,
    '£25.43',
  ],
])(
  '%s at the reopened checkout if the response to the first "Add to basket" was lost, and %s',
  async (_, __, closesEarly, total) => {
    const { responses, ownResponse } = await openWith('wine-film');
    responses['POST cart/add'] = async (request) => {
      await ownResponse(request);
      responses['GET cart/details'] = noResponse;
      return noResponse();
    };
    const close = () => act(() => rootNavigator.popToFirst());
    await press(/^Add to basket/);
    if (closesEarly) await close();
    await settle(11_000);
    await close();
    delete responses['POST cart/add'];
    delete responses['GET cart/details'];
    await act(() => void rootNavigator.push(checkoutRoutes.checkout, {}));
    await settle();
    await press(/^Add to basket/);
    expect(textOf(/^Buy now/)).toBe(`Buy now - ${total}`);
  },
);

test('adds the proposed wine if the first request was lost, even if the customer has added a bottle of it on another page', async () => {
  const { control, shop } = await openWith('wine-film');
  await control('fault', { method: 'POST', path: 'cart/add', fault: 'drop' });
  await press(/^Add to basket/);
  await settle(11_000);
  await act(() => rootNavigator.popToFirst());
  const { basket } = shop.shop.customerByEmail('emma.harding@example.com')!;
  const { id: productId } = basket.catalogue.byUrl('wine-many-prices')!;
  const addition = new UpdateCartEventAdd({ productId, quantity: 1, path: 'wine' });
  await act(() => new UpdateCartBloc().emitEvent(addition));
  await settle();
  await act(() => void rootNavigator.push(checkoutRoutes.checkout, {}));
  await settle();
  await press(/^Add to basket/);
  expect(textOf(/^Buy now/)).toBe('Buy now - £38.92');
});

test('adds the proposed wine once if the first request is applied late, even if the customer has added a bottle of it on another page during that time', async () => {
  const { control, shop } = await openWith('wine-film');
  const { basket } = shop.shop.customerByEmail('emma.harding@example.com')!;
  const { id: productId } = basket.catalogue.byUrl('wine-many-prices')!;
  await control('fault', { method: 'POST', path: 'cart/add', fault: 'late', value: 15_000 });
  await press(/^Add to basket/);
  const addition = new UpdateCartEventAdd({ productId, quantity: 1, path: 'wine' });
  await act(() => new UpdateCartBloc().emitEvent(addition));
  await settle(20_000);
  await press(/^Add to basket/);
  expect(textOf(/^Buy now/)).toBe('Buy now - £38.92');
});

test('updates the total after the proposed wine was removed from the basket on another page', async () => {
  const { shop } = await openWith('wine-film');
  await press(/^Add to basket/);
  expect(textOf(/^Buy now/)).toBe('Buy now - £25.43');
  const { basket } = shop.shop.customerByEmail('emma.harding@example.com')!;
  basket.remove(basket.lines.at(-1)!.id, 1);
  await act(() =>
    BasketBloc.instance().emitEvent(new BasketEventFetchSummary({ skipIfRecent: false })),
  );
  await settle();
  expect(textOf(/^Buy now/)).toBe('Buy now - £18.93');
});
