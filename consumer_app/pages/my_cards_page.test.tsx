import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { paymentView } from '../platform/payment_view.fake';
import { urlLauncher } from '../platform/url_launcher.fake';
import { cardRoutes } from '../routes/card_routes';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { localShop } from '../testing/local_shop';
import { press } from '../testing/press';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar_host';
import { snackBarQueue } from '../widgets/ui_library/messages/snack_bar_queue';

afterEach(() => {
  endLifetime('app');
  endLifetime('customer');
  urlLauncher.reset();
  const shown = snackBarQueue.current();
  if (shown) snackBarQueue.remove(shown.id);
  paymentView.opened = [];
});

async function openCards(emailAddress: string) {
  const shop = await localShop({}, { emailAddress });
  await render(
    <SafeAreaProvider>
      <AppNavigation first={cardRoutes.myCards} />
      <SnackBarHost />
    </SafeAreaProvider>,
  );
  await settle();
  return shop;
}

const navigate = async (url: string, isEmbedded = false) => {
  let mayLoad = false;
  await act(() => {
    mayLoad = paymentView.navigate(url, isEmbedded);
  });
  await settle();
  return mayLoad;
};
const shows = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();

test("opens the payment provider's page for a new card, and allows it to open the bank's app", async () => {
  const { session } = await openCards('emma.harding@example.com');
  await press('Add a new card');
  expect(paymentView.opened).toEqual([session.buildUrl('adyen/addCard', { addressId: 310551 })]);

  expect(await navigate('https://bank.example/check?card=secret')).toBe(true);
  expect(await navigate('bankapp://check/77')).toBe(false);
  expect(await navigate('javascript:alert(1)')).toBe(false);
  expect(await navigate('tavirwines://basket')).toBe(false);
  expect(await navigate('data:text/html,checking', true)).toBe(true);
  expect(await navigate('bankapp://check/78', true)).toBe(false);
  expect(urlLauncher.opened).toEqual(['bankapp://check/77', 'bankapp://check/78']);
  expect(JSON.stringify(jest.mocked(console.log).mock.calls)).not.toContain('secret');

  await act(() => paymentView.fail());
  await press(/tap to refresh/);
  expect(paymentView.opened).toHaveLength(2);
  // Android can report the same page load twice. Keep the old callback, to send the second report after the payment
  // page has closed.
  const { navigate: oldNavigate } = paymentView;
  await navigate('https://shop.example/tavircardadd/cardFailed?message=Not+this+one');
  expect(oldNavigate('https://shop.example/tavircardadd/cardFailed?message=Not+this+one')).toBe(
    false,
  );
  shows('Not this one');
  shows('My cards');
});

test('reopens the payment page after the password prompt if the session has expired', async () => {
  const { passwordPrompt } = await openCards('emma.harding@example.com');
  passwordPrompt.signIn = async () => {};
  await press('Add a new card');
  await act(() => paymentView.fail(401));
  expect(paymentView.opened).toHaveLength(2);
});

test('verifies a card with its bank before making it the default', async () => {
  const { shop } = await openCards('grace.holloway@example.com');
  await press(/8109/);
  await press('Default');
  expect(paymentView.opened.at(-1)).toMatch(
    /threeds\/verify\?creditCardId=88322&billingAddressId=310731$/,
  );
  await navigate('https://shop.example/tavircardverify/cardNotVerified');
  shows(/^Sorry, we couldn’t verify this card/);

  await press(/8109/);
  await press('Verify');
  await navigate('https://shop.example/tavircardverify/cardNotVerified');
  shows(/continue with your default card \(VISA ending 6648\)/);
  expect(shop.shop.customerByEmail('grace.holloway@example.com')!.defaults.card).toBe(88321);
});

test('reopens the card form with a message after each refusal if `keepOpenOnFailure` is set', async () => {
  await openCards('emma.harding@example.com');
  let message: string | undefined;
  await act(() => {
    void rootNavigator
      .push(cardRoutes.addCard, { keepOpenOnFailure: true })
      .then((text) => (message = text));
  });
  await settle();
  const finish = (result: string) => navigate(`https://shop.example/tavircardadd/${result}`);
  await finish('cardFailed');
  shows(/^Your card could not be added/);
  await finish('cardFailed3ds');
  shows(/^Sorry, we couldn’t verify this card/);
  await finish('cardFailed3ds');
  shows(/^Thanks for trying again/);
  expect(paymentView.opened).toHaveLength(4);
  await finish('cardAdded');
  expect(message).toBe('Your card was successfully added');
});

test('removes a card only after moving its subscriptions to another card', async () => {
  await openCards('hamish.rennie@example.com');
  await press(/6021/);
  await press('Remove');
  shows('This card is being used by the following subscriptions');
  shows('Wine Cellaro');
  await press('Update subscription and delete');
  shows('Card has been removed');
  expect(screen.queryByText(/following subscriptions/)).toBeNull();
  expect(screen.queryByText(/6021/)).toBeNull();
});
