import { act, render, screen, userEvent } from '@testing-library/react-native';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { HeapEventTrack } from '../../blocs/events/bloc_heap_event';
import { Customer } from '../../model/customer';
import { AppNavigation } from '../navigation/app_navigation';
import { pageRoute } from '../../shared/navigation/page_route';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { ProviderScope, override } from '../../shared/provider_container';
import { endLifetime } from '../../shared/singletons';
import { emptyShop, scriptedBackEnd } from '../../testing/back_end';
import type { Answer } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { customerProvider } from '../../top_level_providers';
import { TopSheetHost } from '../sheet/top_sheet_host';
import { topSheetStage } from '../sheet/top_sheet_stage';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { SnackBarHost } from '../ui_library/messages/snack_bar';
import { AddToBasketButton, AddToBasketButtonType } from './add_to_basket_button';
import type { AddToBasketButtonProps } from './add_to_basket_button';

const press = () => userEvent.press(screen.getByRole('button', { name: 'Add to basket' }));

async function showButton(
  answer: Answer,
  props: Partial<AddToBasketButtonProps> = {},
  sorvin?: boolean,
) {
  const backEnd = scriptedBackEnd({
    ...emptyShop,
    'POST cart/add': answer,
    'GET cart/summary': { data: { cart: { totalQuantity: 12 } } },
    'GET cart/details': { data: { cart: { totalQuantity: 12 } } },
    'GET content/assortments': { status: 404 },
  });
  const Page = () => (
    <AddToBasketButton
      url="rioja"
      productName="Rioja"
      price="£9.99"
      productId={101}
      inStock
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
  // The snack bar of the test before goes first.
  await settle(5_000);
  const wine = pageRoute('wine', async () => Page);
  await act(() => void rootNavigator.push(wine, {}));
  await settle();
  return backEnd;
}

afterEach(() => {
  endLifetime('customer');
  for (const { bar } of topSheetStage.bars) {
    topSheetStage.hide(bar);
    topSheetStage.remove(bar);
  }
});

const { snackBar } = ConfirmationType;

test.each<[string, Answer, Partial<AddToBasketButtonProps>, string[], number]>([
  ['added', {}, {}, ['x12 items in your basket'], 1],
  ['added', {}, { confirmationType: snackBar }, ['Rioja added to your basket'], 1],
  ['added, which others tell', {}, { suppressConfirmation: true }, [], 1],
  ['refused', { status: 299 }, {}, ['It seems to be an invalid product.'], 0],
  ['answered with an error', { status: 500 }, {}, [], 0],
])('a product that is %s', async (_, answer, props, messages, additions) => {
  const postAddEvent = jest.fn();
  await showButton(answer, { ...props, postAddEvent });
  await press();
  await settle();
  const shown = screen.queryAllByText(/in your basket|added to your basket|invalid product/);
  expect(shown.map((text) => text.props.children)).toEqual(messages);
  expect(postAddEvent).toHaveBeenCalledTimes(additions);
});

test.each<[string, Partial<AddToBasketButtonProps>, boolean | undefined, number]>([
  ['that has sold out', { inStock: false }, true, 0],
  ['for members, to a guest', { sorvinOnly: true }, false, 0],
  ['for members, to a member', { sorvinOnly: true }, true, 2],
  ['for members, to somebody unknown', { sorvinOnly: true }, undefined, 2],
  ['one at a time', { disableButtonOnLoad: true }, true, 1],
])('two quick presses sell a product %s', async (_, props, sorvin, additions) => {
  const late = () => new Promise<object>((resolve) => setTimeout(() => resolve({}), 2000));
  const { calls, tracked } = await showButton(late, props, sorvin);
  await press();
  await press();
  await settle(3000);
  expect(calls.filter((call) => call.startsWith('POST'))).toHaveLength(additions);
  const names = tracked.map((event) => event instanceof HeapEventTrack && event.eventName);
  expect(names.filter((name) => name === 'cart_add')).toHaveLength(additions);
});

test('a customer who leaves at once still hears of it, and can open the basket', async () => {
  const late = () => new Promise<object>((resolve) => setTimeout(() => resolve({}), 2000));
  const { calls } = await showButton(late);
  await press();
  await act(() => void rootNavigator.pop());
  await settle(3000);
  expect(calls).toEqual(['POST cart/add?productId=101&quantity=1', 'GET cart/summary']);
  await userEvent.press(screen.getByText('View basket'));
  await settle();
  expect(screen.getByText('Basket')).toBeOnTheScreen();
  expect(topSheetStage.bars.filter(({ isShown }) => isShown)).toEqual([]);
});

test('its own analytics properties win over those of the caller', async () => {
  const eventProperties = () => ({ product: 'Other', price: '£1', shelf: 'top' });
  const { tracked } = await showButton({}, { eventProperties, price: undefined });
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
