import type { Backend } from '../../local_backend/server/backend.ts';
import { act, screen, userEvent } from '@testing-library/react-native';
import { BasketBloc } from '../blocs/basket_bloc';
import { BasketEventFetchSummary } from '../blocs/events/bloc_basket_event';
import { datePicker } from '../platform/date_picker.fake';
import { preferences } from '../platform/preferences.fake';
import { paymentView } from '../platform/payment_view.fake';
import { systemBack } from '../platform/system_back.fake';
import { checkoutRoutes } from '../routes/checkout_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { openCheckout } from '../testing/open_checkout';
import { press } from '../testing/press';
import { settle } from '../testing/settle';
import { somePage } from '../testing/some_page';
import { showAlertDialog } from '../widgets/ui_library/messages/alert_dialog';

const orderRequest = 'POST secure/checkout/confirm-checkout';

afterEach(() => {
  endLifetime('app');
  endLifetime('customer');
  preferences.reset();
  datePicker.reset();
});

const shows = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();

/** Adds a bottle to the customer's basket at the back end. Then reloads the number on the basket tab's badge. */
async function addOneMore({ shop }: Backend): Promise<void> {
  const { basket } = shop.customerByEmail('emma.harding@example.com')!;
  basket.put(shop.catalogue.byUrl('wine-liked')!, 1);
  const summary = new BasketEventFetchSummary({ skipIfRecent: false });
  await act(() => BasketBloc.instance().emitEvent(summary));
  await settle();
}

test('opens the confirmation of an order even if the customer presses back or a dialog opens while the order is in flight', async () => {
  let respond!: () => void;
  const { responses } = await openCheckout('emma.harding@example.com');
  responses[orderRequest] = () =>
    new Promise((resolve) => {
      respond = () => resolve({ data: { reservation: true, reservationId: 77 } });
    });
  // The offer for the customer never loads. After 5 s, the confirmation page opens without an offer.
  responses['GET content/assortment'] = () => new Promise(() => {});
  await press(/^Buy now/);
  shows('We’re placing your order');
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  await act(() => systemBack.press());
  await settle();
  shows('We’re placing your order');

  await act(() => void showAlertDialog({ title: 'News', buttons: [{ label: 'Read' }] }));
  await settle();
  await act(async () => respond());
  await settle();
  await settle(5_000);
  await settle();
  const storedOrders = () => [...preferences.entries.keys()].filter((key) => /order/i.test(key));
  expect(storedOrders()).toHaveLength(1);
  await press('Read');
  shows('#77');
  expect(storedOrders()).toEqual([]);
  await act(() => systemBack.press());
  await settle();
  shows('Some page');
});

test('closes both checkout pages after an order if a link has opened a second one', async () => {
  const { holdResponses } = await openCheckout('emma.harding@example.com');
  const release = holdResponses(orderRequest);
  await press(/^Buy now/);
  await settle(500);
  await act(() => void rootNavigator.push(checkoutRoutes.checkout, {}));
  await settle();
  shows(/^Thanks for your order/);
  await act(() => void release(0));
  await settle();
  await act(() => systemBack.press());
  await settle();
  expect(screen.getByText('Some page')).toBeOnTheScreen();
});

test('places no order while its total is unknown', async () => {
  const { responses, calls, ownResponse } = await openCheckout('emma.harding@example.com');
  await act(() => systemBack.press());
  responses['GET cart/checkoutdetails'] = async (request) => {
    const { body } = await ownResponse(request);
    return { body: body.replace(/"totalToPay":[^,]*,/, '') };
  };
  await act(() => void rootNavigator.push(checkoutRoutes.checkout, {}));
  await settle();
  await press('Buy now');
  shows(/don’t know yet what your order costs/);
  expect(calls.filter((call) => call.startsWith(orderRequest))).toEqual([]);
});

test('places no order when the second tap of a double tap on a sheet hits "Buy now" below the sheet', async () => {
  const { calls } = await openCheckout('emma.harding@example.com');
  const orders = () => calls.filter((call) => call.startsWith(orderRequest)).length;
  await press('Leave a note for the driver');
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  await settle(250);
  await userEvent.press(screen.getByRole('button', { name: /^Buy now/ }));
  await settle();
  expect(orders()).toBe(0);
  await press(/^Buy now/);
  expect(orders()).toBe(1);
});

test('shows the new total at the checkout after the basket has changed on another page', async () => {
  const backEnd = await openCheckout('emma.harding@example.com');
  shows('Buy now - £17.43');
  await act(() => void rootNavigator.push(somePage, {}));
  await addOneMore(backEnd.shop);
  await act(() => systemBack.press());
  await settle();
  expect(screen.getByText('Buy now - £27.92')).toBeOnTheScreen();

  // While a visible checkout reloads, its content stays mounted. "Buy now" is hidden until the new total is known.
  const deliveryHeading = screen.getByText('Deliver to');
  const release = backEnd.holdResponses('GET cart/checkoutdetails');
  await addOneMore(backEnd.shop);
  expect(deliveryHeading).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^Buy now/ })).toBeNull();
  await act(() => void release(0));
  await settle();
  expect(deliveryHeading).toBeOnTheScreen();
  shows('Buy now - £31.42');
});

test("places no order if the total changes during the bank's check, but shows the new total", async () => {
  const { responses, holdResponses, shop } = await openCheckout('grace.holloway@example.com');
  const { basket, cardChecks, orders } = shop.shop.customerByEmail('grace.holloway@example.com')!;
  const passBankCheck = async () => {
    cardChecks.set('checked', 88321);
    await act(
      () =>
        void paymentView.navigate(
          'https://app.tavirwines.example/tavircardverify/cardVerified?reference=checked',
        ),
    );
    await settle();
  };
  await press('Buy now - £86.94');
  basket.put(shop.shop.catalogue.byUrl('wine-liked')!, 1);
  // Let the bank's check end before the checkout has reloaded the changed basket.
  const release = holdResponses('GET cart/checkoutdetails');
  await act(() =>
    BasketBloc.instance().emitEvent(new BasketEventFetchSummary({ skipIfRecent: false })),
  );
  await settle();
  await passBankCheck();
  delete responses['GET cart/checkoutdetails'];
  await act(() => void release(1));
  await settle();
  shows('Nothing was ordered');
  expect(orders).toEqual([]);
  await press('Ok');
  await press('Buy now - £101.43');
  await passBankCheck();
  expect(orders).toMatchObject([{ totals: { totalToPay: 101.43 } }]);
});

test.each([
  ['without a card', 'margaret.pell@example.com', 'Please select a payment card to continue'],
  [
    'whose card was not verified by the bank',
    'grace.holloway@example.com',
    /couldn’t verify this card/,
  ],
])('explains why it places no order for a customer %s', async (_, emailAddress, message) => {
  const { calls } = await openCheckout(emailAddress);
  await press(/^Buy now/);
  await act(() => systemBack.press());
  await settle();
  shows(message);
  expect(calls.filter((call) => call.startsWith(orderRequest))).toEqual([]);
});

test.each([
  [
    'opens the checkout once the customer has entered their date of birth',
    new Date(1988, 1, 29),
    'Payment card',
  ],
  [
    'returns to the previous page if the customer does not enter their date of birth',
    undefined,
    'Some page',
  ],
])('%s', async (_, picked, text) => {
  datePicker.picked = picked;
  await openCheckout('hannah.birch@example.com');
  await press('Next');
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('sends the selected safe place and the note for the driver with the order', async () => {
  const emailAddress = 'emma.harding@example.com';
  const { shop } = await openCheckout(emailAddress);
  const tick = async (name: string) => {
    await userEvent.press(screen.getByRole('checkbox', { name }));
    await settle();
  };
  await tick('This is a gift order');
  await userEvent.type(screen.getByLabelText('Gift message'), ' Happy birthday! ');
  await press('All done');
  shows('Happy birthday!');
  expect(screen.getByRole('checkbox', { name: 'I want to sign for it' })).toBeChecked();
  expect(screen.queryByRole('button', { name: 'Leave a note for the driver' })).toBeNull();

  await tick('This is a gift order');
  await tick('I want to sign for it');
  await press('Leave in the porch');
  await userEvent.press(screen.getByRole('radio', { name: 'Leave behind the bins' }));
  await act(() => systemBack.press());
  await settle();
  await press('Leave a note for the driver');
  await userEvent.type(screen.getByLabelText('Note for the driver'), 'Mind the cat');
  await press('Save');
  shows('Mind the cat');
  await press(/^Buy now/);
  expect(shop.shop.customerByEmail(emailAddress)!.orders[0]).toMatchObject({
    instruction: 'Leave behind the bins',
    note: 'Mind the cat',
  });
});

test('delivers to the selected pick-up store, or to the previous address if the back end refuses the store', async () => {
  const emailAddress = 'emma.harding@example.com';
  const { responses, holdResponses, shop } = await openCheckout(emailAddress);
  const choose = async (store: RegExp) => {
    await press('Choose a Click and Collect location');
    shows(/one of 24 Click and Collect locations/);
    await userEvent.press(screen.getByRole('radio', { name: store }));
    await press('Deliver to this location');
  };
  const setStore = 'POST checkout/set-hold-location';
  responses[setStore] = { status: 900, message: 'This store is full.' };
  const refuse = holdResponses(setStore);
  await choose(/Daily Bread Bath.*10 Market Place/);
  // "Buy now" stays hidden while the selected pick-up store is being saved, even if the checkout reloads.
  await addOneMore(shop);
  shows(/10 Market Place/);
  expect(screen.queryByRole('button', { name: /^Buy now/ })).toBeNull();
  await act(() => void refuse(0));
  await settle();
  // This is both the delivery address and the billing address, so it is shown twice.
  expect(screen.getAllByText(/14 Larkfield Buildings/)).toHaveLength(2);

  delete responses[setStore];
  const details = 'GET cart/checkoutdetails';
  const release = holdResponses(details);
  await choose(/Daily Bread Bath.*10 Market Place/);
  shows('ParcelNook');
  shows(/10 Market Place/);
  delete responses[details];
  await act(() => void release(0));
  await settle();
  expect(screen.queryByRole('checkbox', { name: 'I want to sign for it' })).toBeNull();
  await press(/^Buy now/);
  const [order] = shop.shop.customerByEmail(emailAddress)!.orders;
  expect(order).toMatchObject({ shippedTo: { line1: '10 Market Place' }, instruction: undefined });
});
