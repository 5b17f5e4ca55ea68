import { act, render, screen, userEvent } from '@testing-library/react-native';
import { BottomNavigationBloc } from '../../blocs/bottom_navigation_bloc';
import { CreditCard } from '../../model/cards/credit_card';
import { Address } from '../../model/checkout/address';
import { SubscriptionPricePoint } from '../../model/subscription/subscription_price_point';
import { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { systemBack } from '../../platform/system_back.fake';
import { signupRoutes } from '../../routes/signup_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { textOnScreen } from '../../testing/text_on_screen';
import { AppNavigation } from '../../widgets/navigation/app_navigation';

afterEach(() => endLifetime('customer'));

const first = pageRoute('first', async () => () => <></>);
const pricePoint = SubscriptionPricePoint.fromJson({ id: 6, description: '£10 to £15' });
const subscription = {
  subscriptionWines: SubscriptionWinesResponse.fromJson({
    customerSubscription: { nextOrderDueDate: Date.UTC(2027, 2, 9) },
  }),
  address: Address.fromJson({
    line1: '8 Saltmarsh Lane',
    city: 'Southwold',
    region: 'Suffolk',
    postcode: 'IP18 6JR',
    country: 'United Kingdom',
  }),
  card: CreditCard.fromJson({ description: 'Visa:4417', expiryDate: Date.UTC(2099, 8, 15) }),
};

async function openThanksPage(push: () => void, responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses);
  await render(<AppNavigation first={first} />);
  await settle();
  await act(push);
  await settle();
  return shop;
}

const table = () => {
  const texts = textOnScreen();
  return texts.slice(texts.indexOf('Your subscription') + 1, texts.indexOf(emailNotice));
};
const emailNotice =
  "We’ll email you a week or two before it’s due, and you can cancel, skip or postpone if the timing isn't right.";

test.each([
  [
    'with its next case',
    { quantity: 12, frequency: 1, ...subscription },
    ["We'll send you 12 bottles in your price range of £10-£15 per bottle every month."]
      .concat('Next delivery', 'Due c. March 2027')
      .concat(
        'Delivery address',
        '8 Saltmarsh Lane, Southwold, Suffolk, IP18\u00a06JR, United Kingdom',
      )
      .concat('Payment method', 'Visa', '**** **** **** 4417', 'Expires 09/99'),
  ],
  [
    'even if nothing else has loaded',
    { quantity: 6, frequency: 2 },
    ["We'll send you 6 bottles in your price range of £10-£15 per bottle every 2 months."],
  ],
])('shows the terms of a new Wine Cellaro subscription, %s', async (_, choice, shown) => {
  await openThanksPage(
    () => void rootNavigator.push(signupRoutes.wineCellaroSignupConf, { ...choice, pricePoint }),
  );
  expect(table()).toEqual(shown);
  expect(screen.queryByText('Your Wine Cellaro Welcome Case')).toBeNull();
});

test.each([
  [
    'Wine Cellaro',
    () =>
      void rootNavigator.push(signupRoutes.wineCellaroSignupConf, {
        quantity: 6,
        frequency: 2,
        pricePoint,
      }),
  ],
  ['Vellara', () => void rootNavigator.push(signupRoutes.vellaraSignupConf, {})],
])(
  'shows no error if the promotions of the home tab fail to reload after a sign-up for %s',
  async (_, push) => {
    const { calls, reports } = await openThanksPage(push, {
      'GET content/assortment': noResponse,
      'GET customer/free-bottle-detail/all': noResponse,
    });
    expect(calls).toContainEqual(expect.stringContaining('app-web-promos'));
    expect(reports).toEqual([]);
  },
);

test.each([
  ['Take me home', { paths: ['/home'] }],
  ['View fine wines', { paths: ['/explore'] }],
])(
  'closes the thank-you page with the button "%s", but not on the system Back action',
  async (name, destination) => {
    await openThanksPage(
      () => void rootNavigator.push(signupRoutes.vellaraSignupConf, subscription),
    );
    await act(() => systemBack.press());
    await settle();
    await userEvent.press(screen.getByRole('button', { name }));
    await settle();
    expect(screen.queryByText('Sign up confirmation')).toBeNull();
    expect(BottomNavigationBloc.instance().state.latest).toMatchObject(destination);
  },
);
