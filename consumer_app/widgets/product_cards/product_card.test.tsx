import { render, screen, userEvent } from '@testing-library/react-native';
import { AppThemeData } from '../../app_theme_data';
import { HeapEventTrack } from '../../blocs/events/bloc_heap_event';
import { Customer } from '../../model/customer';
import { Case } from '../../model/product/case';
import { Product } from '../../model/product/product';
import { DeviceType } from '../../shared/device_type';
import { RouteService } from '../../services/route_service';
import { ProviderScope, override } from '../../shared/provider_container';
import { ThemeContext } from '../../shared/theme_context';
import { scriptedBackEnd } from '../../testing/back_end';
import { customerProvider } from '../../top_level_providers';
import { CaseCard } from './case_card';
import { ProductCard } from './product_card';
import type { ProductCardProps } from './product_card_props';
import { ProductCardType } from './product_card_type';

let log: string[];

beforeEach(() => {
  log = [];
  const { tracked } = scriptedBackEnd({});
  tracked.push = (event) => log.push(event instanceof HeapEventTrack ? `${event.eventName}` : '');
  const route = (name: string) => ({ name }) as never;
  RouteService.create(
    { push: async ({ name }, props) => void log.push(`${name} ${JSON.stringify(props)}`) },
    { product: route('wine'), otherProduct: route('other'), productCase: route('case') },
  );
});

const wine = {
  urlString: 'rioja',
  name: 'Rioja',
  customerPrice: 9.5,
  stockLevel: 12,
  numberOfRatings: 1000,
  wouldBuyAgain: 900,
  recommendationScore: 0.57,
  likeThis: 'like',
};

const sixBottles = { numberOfProducts: [{ quantity: 6 }] };

const show = (record: object, props: Partial<ProductCardProps> = {}) =>
  render(
    <ProviderScope overrides={[override(customerProvider, () => new Customer())]}>
      <ProductCard
        product={Product.fromJson({ ...wine, ...record })}
        type={ProductCardType.Order}
        showBasketActions
        path="search"
        {...props}
      />
    </ProviderScope>,
  );

const textsOf = (nodes: readonly { children: readonly unknown[] }[]) =>
  nodes.map(({ children }) => children.filter((child) => typeof child === 'string').join(''));

/** Returns the texts on the card, except the name, which comes first. */
const texts = () => textsOf(screen.getAllByText(/./)).slice(1);

const { Order, SearchResultRecommended, Other, Breakdown, Refreshable } = ProductCardType;
const { BasketConfirmation, PercentageMatch, Stelvo, Swap } = ProductCardType;

test.each<[string, object, Partial<ProductCardProps>, string[]]>([
  ['a wine', {}, { type: Order }, ['90% of 1,000', '£9.50']],
  [
    'a recommended wine among search results',
    {},
    { type: SearchResultRecommended },
    ['57% match', '£9.50'],
  ],
  ['a wine without ratings', { numberOfRatings: 0 }, {}, ['£9.50']],
  ['a wine without a price', { customerPrice: null }, {}, ['90% of 1,000']],
  ['a wine whose number of good ratings is unknown', { wouldBuyAgain: null }, {}, ['£9.50']],
  ['a wine that is sold out', { stockLevel: null }, {}, ['90% of 1,000', '£9.50']],
  [
    'a wine that is sold out, but whose next vintage can be reserved',
    { stockLevel: 0, customerPrice: null, mobileSubscriptionProducts: [sixBottles] },
    {},
    ['90% of 1,000', 'Reserve'],
  ],
  [
    'a wine on a card without buttons',
    { quantity: 3 },
    { showBasketActions: false },
    ['Price: £9.50', 'Quantity: 3'],
  ],
  [
    'a wine without a price, on a card without buttons',
    { quantity: 3, customerPrice: null },
    { showBasketActions: false },
    ['Quantity: 3'],
  ],
  [
    'a beer',
    { winemakerName: ' Boat Shed ' },
    { type: Other, priceText: '£2' },
    ['by Boat Shed', '£2'],
  ],
  ['a wine in the contents of a case', {}, { type: Breakdown, quantity: 2 }, ['2', '£9.50']],
  [
    'a wine that was just added to the basket',
    {},
    { type: BasketConfirmation, priceText: 'Free' },
    ['Free'],
  ],
  [
    'a wine that can be replaced, without a score',
    { recommendationScore: null },
    { type: Refreshable },
    ['? match'],
  ],
  ['an example of a wine style', {}, { type: PercentageMatch }, ['57% match']],
  [
    'an example of a wine style, without a score',
    { recommendationScore: null },
    { type: PercentageMatch },
    [],
  ],
  [
    'a reservation (Stelvo)',
    { sorvinPrice: 8 },
    { type: Stelvo },
    ['£8.00 per bottle', '90% of 1,000'],
  ],
  ['a reservation without a price', {}, { type: Stelvo }, ['90% of 1,000']],
  ['a free bottle', {}, { type: Swap, showFreePrice: true }, ['£0.00']],
])('shows only known details below the name of %s', async (_, record, props, expected) => {
  await show(record, props);
  expect(texts()).toEqual(expected);
});

test.each([
  [1, false, 'LOW\nSTOCK'],
  [0, false, undefined],
  [0, true, 'OUT OF\nSTOCK'],
  [null, true, 'OUT OF\nSTOCK'],
  [2, true, undefined],
])(
  'shows a badge for low or no stock (bottles: %s, `showOutOfStock`: %s, badge: %j)',
  async (stockLevel, showOutOfStock, badge) => {
    await show({ stockLevel }, { showStockIcon: true, showOutOfStock });
    expect(textsOf(screen.queryAllByText(/STOCK/))).toEqual(badge === undefined ? [] : [badge]);
  },
);

const opened = (page: string) =>
  expect.stringMatching(new RegExp(`^${page} .*"productUrl":"rioja","eventPath":"search"`));

test.each<[string, Partial<ProductCardProps>, unknown[], unknown[]]>([
  [
    "opens the wine's page after a tap anywhere on its card",
    { tappable: true, eventName: 'tap_card' },
    ['tap_card', 'view_product_detail_page', opened('wine')],
    ['tap_card', 'view_product_detail_page', opened('wine')],
  ],
  [
    'opens the page for other products after a tap anywhere on the card',
    { tappable: true, type: Other },
    ['view_product_detail_page', opened('other')],
    ['view_product_detail_page', opened('other')],
  ],
  [
    'calls `onTap` of a card instead of opening a page',
    { tappable: true, eventName: 'tap_card', onTap: () => void log.push('tapped') },
    ['tap_card', 'tapped'],
    ['tap_card', 'tapped'],
  ],
  [
    "opens the page only after a tap on the picture if the card isn't `tappable`",
    {},
    [opened('wine')],
    [],
  ],
])('%s', async (_, props, fromCover, fromText) => {
  await show({}, props);
  await userEvent.press(screen.getByRole('button', { name: 'Rioja' }));
  expect(log.splice(0)).toEqual(fromCover);
  await userEvent.press(screen.getByText('Rioja'));
  expect(log).toEqual(fromText);
});

test.each([
  [DeviceType.phone, ['QUICK DELIVERY']],
  [DeviceType.tablet, ['QUICK DELIVERY', 'FREE DELIVERY']],
])('shows all delivery tags that fit on a %s', async (deviceType, tags) => {
  const product = Case.fromJson({ name: 'Dozen', specialDelivery: true, freeDelivery: true });
  await render(
    <ThemeContext value={AppThemeData.buildThemeData(deviceType)}>
      <CaseCard product={product} path="search" />
    </ThemeContext>,
  );
  expect(textsOf(screen.getAllByText(/DELIVERY/))).toEqual(tags);
});
