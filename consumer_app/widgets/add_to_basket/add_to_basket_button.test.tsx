import { act, render, screen, userEvent } from '@testing-library/react-native';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AuthenticationEventRequestReauth } from '../../blocs/events/bloc_auth_event';
import { HeapEventTrack } from '../../blocs/events/bloc_heap_event';
import { Customer } from '../../model/customer';
import { Case } from '../../model/product/case';
import { Product } from '../../model/product/product';
import { AppNavigation } from '../navigation/app_navigation';
import { pageRoute } from '../../shared/navigation/page_route';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { ProviderScope, override } from '../../shared/provider_container';
import { endLifetime } from '../../shared/singletons';
import { emptyShop, scriptedBackEnd } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { startSession } from '../../testing/session';
import { settle } from '../../testing/settle';
import { customerProvider } from '../../top_level_providers';
import { TopSheetHost } from '../sheet/top_sheet_host';
import { topBars } from '../sheet/top_bars';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { SnackBarHost } from '../ui_library/messages/snack_bar_host';
import { AddToBasketButtonType } from './add_to_basket_button';
import { ProductButton, offerOf } from './product_button';
import type { ProductButtonProps } from './product_button';

const rioja = { id: 101, urlString: 'rioja', name: 'Rioja', customerPrice: 9.99, stockLevel: 3 };

const press = () => userEvent.press(screen.getByRole('button', { name: 'Add to basket' }));

async function showButton(
  response: ResponseOrHandler,
  { record, ...props }: Partial<ProductButtonProps> & { record?: object } = {},
  sorvin?: boolean,
) {
  const backEnd = scriptedBackEnd({
    ...emptyShop,
    'POST cart/add': response,
    'GET cart/summary': { data: { cart: { totalQuantity: 12 } } },
    'GET cart/details': { data: { cart: { totalQuantity: 12 } } },
    'GET content/assortments': { status: 404 },
  });
  const Page = () => (
    <ProductButton
      product={new Product({ ...rioja, ...record })}
      buttonType={AddToBasketButtonType.large}
      path="wine"
      {...props}
    />
  );
  await render(
    <ProviderScope overrides={[override(customerProvider, () => new Customer({ sorvin }))]}>
      <SafeAreaProvider>
        <AppNavigation first={pageRoute('home', async () => View)} />
        <SnackBarHost />
        <TopSheetHost />
      </SafeAreaProvider>
    </ProviderScope>,
  );
  // Wait until the previous test's snack bar has disappeared.
  await settle(5_000);
  const wine = pageRoute('wine', async () => Page);
  await act(() => void rootNavigator.push(wine, {}));
  await settle();
  return backEnd;
}

afterEach(() => {
  endLifetime('customer');
  for (const { bar } of topBars.entries) {
    topBars.hide(bar);
    topBars.remove(bar);
  }
});

const { snackBar } = ConfirmationType;

test.each<[string, ResponseOrHandler, Partial<ProductButtonProps>, string[], number]>([
  [
    'shows a sheet with the number of bottles in the basket after adding a product',
    {},
    {},
    ['x12 items in your basket'],
    1,
  ],
  [
    'shows a snack bar after adding a product if `confirmationType` is `snackBar`',
    {},
    { confirmationType: snackBar },
    ['Rioja added to your basket'],
    1,
  ],
  [
    'shows no confirmation after adding a product if `suppressConfirmation` is set',
    {},
    { suppressConfirmation: true },
    [],
    1,
  ],
  [
    'shows an error and adds nothing if the back end refuses the product',
    { status: 299 },
    {},
    ['It seems to be an invalid product.'],
    0,
  ],
  ['adds nothing if the back end fails', { status: 500 }, {}, [], 0],
])('%s', async (_, response, props, messages, additions) => {
  const postAddEvent = jest.fn();
  await showButton(response, { ...props, postAddEvent });
  await press();
  await settle();
  const shown = screen.queryAllByText(/in your basket|added to your basket|invalid product/);
  expect(shown.map((text) => text.props.children)).toEqual(messages);
  expect(postAddEvent).toHaveBeenCalledTimes(additions);
});

test.each<[string, object, boolean | undefined, string]>([
  ['that is in stock', {}, false, 'basket'],
  ['for members only, if the customer is not a member', { sorvinOnly: true }, false, 'membersOnly'],
  ['for members only, if the customer is a member', { sorvinOnly: true }, true, 'basket'],
  [
    'for members only, if it is unknown whether the customer is a member',
    { sorvinOnly: true },
    undefined,
    'basket',
  ],
  ['that is sold out', { stockLevel: 0 }, true, 'soldOut'],
  ['whose stock is unknown', { stockLevel: undefined }, true, 'soldOut'],
  [
    'that is sold out, but whose next vintage can be reserved',
    { stockLevel: 0, mobileSubscriptionProducts: [{ numberOfProducts: [{ quantity: 6 }] }] },
    false,
    'reservation',
  ],
  [
    'for members only, whose next vintage can be reserved, if the customer is not a member',
    {
      stockLevel: 0,
      sorvinOnly: true,
      mobileSubscriptionProducts: [{ numberOfProducts: [{ quantity: 6 }] }],
    },
    false,
    'soldOut',
  ],
  [
    'that is sold out, and whose next vintage has no quantities to choose from',
    { stockLevel: 0, mobileSubscriptionProducts: [{}] },
    true,
    'soldOut',
  ],
])('returns what the button offers for a product %s', (_, record, sorvin, offer) => {
  expect(offerOf(new Product({ ...rioja, ...record }), new Customer({ sorvin }))).toBe(offer);
});

test('disables the button, and labels it "Sorvin exclusive", if the product is for members and the customer is not one', async () => {
  await showButton(
    {},
    { product: new Case({ name: 'Dozen', sorvinOnly: true, stockLevel: 1 }) },
    false,
  );
  expect(screen.getByRole('button', { name: 'Sorvin exclusive' })).toBeDisabled();
});

test.each([
  [{}, 2],
  [{ disableButtonOnLoad: true }, 1],
])(
  'ignores further presses while a product is being added, but only if `disableButtonOnLoad` is set (options: %j, products added: %s)',
  async (props, additions) => {
    const slowResponse = () =>
      new Promise<object>((resolve) => setTimeout(() => resolve({}), 2000));
    const { calls, tracked } = await showButton(slowResponse, props);
    await press();
    await press();
    await settle(3000);
    expect(calls.filter((call) => call.startsWith('POST'))).toHaveLength(additions);
    const names = tracked.map((event) => event instanceof HeapEventTrack && event.eventName);
    expect(names.filter((name) => name === 'cart_add')).toHaveLength(additions);
  },
);

test('confirms that a product was added, even after the customer has left its page', async () => {
  const slowResponse = () => new Promise<object>((resolve) => setTimeout(() => resolve({}), 2000));
  const { calls } = await showButton(slowResponse);
  await press();
  await act(() => void rootNavigator.pop());
  await settle(3000);
  expect(calls).toEqual(['POST cart/add?productId=101&quantity=1', 'GET cart/summary']);
  await userEvent.press(screen.getByText('View basket'));
  await settle();
  expect(screen.getByText('Basket')).toBeOnTheScreen();
  expect(topBars.entries.filter(({ isShown }) => isShown)).toEqual([]);
});

test('opens no login page if the response to an addition arrives after the customer has cancelled the password prompt', async () => {
  const { responses, reports, session } = await showButton({}, { reloadsBasket: true });
  await startSession(session, 'old');
  const expired = { status: 401 };
  responses['POST cart/add'] = async () => {
    for (const call of ['POST cart/add', 'GET cart/summary', 'GET cart/details'])
      responses[call] = expired;
    await new Promise((resolve) => setTimeout(resolve, 2000));
    return {};
  };
  await press();
  await press();
  await settle(8000);
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
});

test('tracks a value from `eventProperties` only if the product lacks that value', async () => {
  const eventProperties = () => ({ product: 'Other', price: '£1', shelf: 'top' });
  const { tracked } = await showButton(
    {},
    { eventProperties, record: { customerPrice: undefined } },
  );
  await press();
  const event = tracked.find(
    (each) => each instanceof HeapEventTrack && each.eventName === 'cart_add',
  );
  expect((event as HeapEventTrack).properties?.()).toEqual({
    product: 'Rioja',
    url: 'rioja',
    path: 'wine',
    price: '£1',
    shelf: 'top',
  });
});
