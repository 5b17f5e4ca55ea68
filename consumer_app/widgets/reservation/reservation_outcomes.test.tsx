import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { productRecord } from '../../../local_backend/shop/records/product_record.ts';
import { AppRegion, productionConfig } from '../../app_config';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { Product } from '../../model/product/product';
import { paymentView } from '../../platform/payment_view.fake';
import { preferences } from '../../platform/preferences.fake';
import { productRoutes } from '../../routes/product_routes';
import { reservationRoutes } from '../../routes/reservation_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { RegionService } from '../../services/region_service';
import { endLifetime } from '../../shared/singletons';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { somePage } from '../../testing/some_page';
import { AppNavigation } from '../navigation/app_navigation';
import { ProductCard } from '../product_cards/product_card';
import { ProductCardType } from '../product_cards/product_card_type';
import { showRatingSheet } from '../rating/rating_sheet';

beforeEach(() => preferences.reset());
afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

const productUrl = 'wine-reservable-sold-out';
const eventPath = 'test';

/** Signs a customer in to the local back end, and opens an empty page. */
async function visitor(emailAddress = 'emma.harding@example.com') {
  const shop = await localShop({}, { emailAddress });
  const customer = shop.shop.shop.customerByEmail(emailAddress)!;
  await render(
    <SafeAreaProvider>
      <AppNavigation first={somePage} />
    </SafeAreaProvider>,
  );
  const item = shop.shop.shop.catalogue.byUrl(productUrl)!;
  return {
    ...shop,
    customer,
    product: Product.fromJson(productRecord(item, customer)),
    fault: (rule: object) =>
      shop.control('fault', { method: 'POST', path: 'customer/subscriptions', ...rule }),
    bottles: () => customer.subscriptionsTo(item).map(({ quantity }) => quantity),
  };
}

type Visitor = Awaited<ReturnType<typeof visitor>>;

const press = async (name: string) => {
  await userEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await settle();
};

interface EntryPoint {
  open: (visitor: Visitor) => void;
  /** The button that opens the offer to reserve. */
  openButton: string;
  confirmButton: string;
  thanks: RegExp;
  /** The number of "Reserve" buttons on the page after a failed reservation. */
  buttons?: number;
  /** The number of texts on the page that say the wine is reserved, after a successful reservation. */
  notes?: number;
}

const sheet = {
  openButton: 'Reserve',
  confirmButton: 'Sounds great',
  thanks: /^Smart move Emma\. Here's what happens next\.\.\.$/,
  buttons: 1,
};
const failure = /^Sorry, we were unable|^Something went wrong/;
const reserved = /^You've already put your name down to receive 6 bottles of /;

const entryPoints: Record<string, EntryPoint> = {
  card: {
    ...sheet,
    open({ product }) {
      const card = {
        product,
        type: ProductCardType.Order,
        showBasketActions: true,
        path: eventPath,
      };
      const route = pageRoute('card', async () => () => <ProductCard {...card} />);
      void rootNavigator.push(route, {});
    },
  },
  'wine’s page': {
    ...sheet,
    open: () => void rootNavigator.push(productRoutes.product, { productUrl, eventPath }),
    notes: 1,
  },
  'Stelvo page': {
    ...sheet,
    open: () => void rootNavigator.push(reservationRoutes.stelvoProduct, { productUrl, eventPath }),
    notes: 1,
  },
  rating: {
    open: () => showRatingSheet({ productUrl, wouldBuyAgain: true }),
    openButton: 'Save my review',
    confirmButton: 'Count me in',
    thanks: /^Smart move Emma\. Here's what happens next…$/,
  },
};

const outcomes: Record<
  string,
  [number[], (visitor: Visitor, entryPoint: EntryPoint) => Promise<void>]
> = {
  succeeds: [[6], (_, { confirmButton }) => press(confirmButton)],
  'is confirmed by a double tap': [
    [6],
    async (_, { confirmButton }) => {
      const button = screen.getByRole('button', { name: confirmButton });
      await act(() => {
        for (let tap = 0; tap < 2; tap++) button.props.onClick({ persist() {}, nativeEvent: {} });
      });
      await settle();
    },
  ],
  'succeeds, but the response is lost': [
    [6],
    async ({ fault }, { confirmButton }) => {
      await fault({ fault: 'lost' });
      await press(confirmButton);
    },
  ],
  'is refused': [
    [],
    async ({ fault }, { confirmButton }) => {
      await fault({ fault: 'status', value: 500, message: 'No' });
      await press(confirmButton);
    },
  ],
  'never reaches the back end': [
    [],
    async ({ fault }, { confirmButton }) => {
      await fault({ fault: 'drop' });
      await press(confirmButton);
      expect(screen.getByText(/^The connection was interrupted/)).toBeOnTheScreen();
      await settle(92_000);
    },
  ],
};

const table = Object.entries(entryPoints).flatMap(([where, entryPoint]) =>
  Object.entries(outcomes).map(([what, outcome]) => [where, what, entryPoint, outcome] as const),
);

test.each(table)(
  'shows whether a wine is reserved: the customer starts from a %s, and the reservation %s',
  async (_where, _what, entryPoint, [expected, reserve]) => {
    const shop = await visitor();
    await act(() => entryPoint.open(shop));
    await settle();
    await press(entryPoint.openButton);
    await reserve(shop, entryPoint);
    const isReserved = expected.length > 0;
    expect(shop.bottles()).toEqual(expected);
    expect(screen.getByText(isReserved ? entryPoint.thanks : failure)).toBeOnTheScreen();
    const { subscriptionsResponse } = SubscriptionBloc.instance();
    const inProfile = subscriptionsResponse?.customerSubscriptionList ?? [];
    expect(inProfile).toHaveLength(isReserved ? shop.customer.subscriptions.length : 0);

    await act(() => void rootNavigator.pop());
    await settle();
    const { buttons = 0, notes = 0 } = isReserved
      ? { notes: entryPoint.notes }
      : { buttons: entryPoint.buttons };
    expect(screen.queryAllByRole('button', { name: 'Reserve' })).toHaveLength(buttons);
    expect(screen.queryAllByText(reserved)).toHaveLength(notes);
  },
);

test('asks a customer without a payment card to add one first', async () => {
  const shop = await visitor('margaret.pell@example.com');
  await act(() => entryPoints.card!.open(shop));
  await settle(2000);
  await press('Reserve');
  expect(paymentView.opened.at(-1)).toMatch(/adyen\/addCard/);
  shop.customer.cards.push({ ...shop.shop.shop.customers[0]!.cards[0]! });
  shop.customer.defaults.card = shop.customer.cards[0]!.id;
  await act(() => void paymentView.navigate('https://shop.example/tavircardadd/cardAdded'));
  await settle(2000);
  await press('Sounds great');
  expect(shop.bottles()).toEqual([6]);
});

test('reserves a wine in the USA only after the customer has agreed to the terms', async () => {
  const shop = await visitor();
  RegionService.create(() => ({ ...productionConfig, region: AppRegion.usa }));
  await act(() => entryPoints.card!.open(shop));
  await settle();
  await press('Reserve');
  await press('Sounds great');
  expect(shop.bottles()).toEqual([]);
  expect(screen.getByText(/^By clicking "Sign me up\." you agree/)).toBeOnTheScreen();
  await press('Sign me up');
  expect(shop.bottles()).toEqual([6]);
});

test('shows a wine as reserved on its page, even if the sheet was closed while the reservation was in flight', async () => {
  const shop = await visitor();
  const release = shop.holdResponses('POST customer/subscriptions');
  await act(() => entryPoints['wine’s page']!.open(shop));
  await settle(2000);
  await press('Reserve');
  await press('Sounds great');
  await act(() => void rootNavigator.pop());
  await settle();
  await act(() => void release(0));
  await settle();
  expect(screen.getByText(reserved)).toBeOnTheScreen();
  await act(() => entryPoints.card!.open(shop));
  await settle(2000);
  expect(screen.queryByRole('button', { name: 'Reserve' })).toBeNull();
});
