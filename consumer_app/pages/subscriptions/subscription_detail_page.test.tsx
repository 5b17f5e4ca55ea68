import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { SubscriptionsResponse } from '../../model/subscription/subscriptions_response';
import { endLifetime } from '../../shared/singletons';
import { scriptedBackEnd } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { textOnScreen } from '../../testing/text_on_screen';
import { SubscriptionDetailPage } from './subscription_detail_page';

const ignoredTexts = /^(Stelvo|Malbec|Wine Cellaro|Vellara|Brasko Twelve|Total| \(to pay|About)/;

/**
 * Returns the texts above "Subscription details", which describe the next case. Shortens each to at most four words.
 */
function statusOfCase(): string {
  const texts = textOnScreen();
  const shown = texts.slice(0, texts.indexOf('Subscription details'));
  // Remove duplicates: the label of the icon in the app bar repeats the heading.
  return [...new Set(shown.filter((text) => !ignoredTexts.test(text)))]
    .map((text) => text.split(',', 1)[0]!.split(' ').slice(0, 4).join(' '))
    .join(' | ');
}

/** Returns the value of a setting, in brackets if it can't be changed. */
function setting(name: string): string | undefined {
  const texts = textOnScreen();
  const row = texts.indexOf(`${name}:`);
  if (row < 0) return undefined;
  const [text = '', action] = texts.slice(row + 1);
  const value = text.replace(/(, )+$/, '');
  return action === `Edit ${name.toLowerCase()}` ? value : `[${value}]`;
}

afterEach(() => endLifetime('customer'));

const show = (props: ComponentProps<typeof SubscriptionDetailPage>) =>
  render(
    <GestureHandlerRootView>
      <SafeAreaProvider>
        <SubscriptionDetailPage {...props} />
      </SafeAreaProvider>
    </GestureHandlerRootView>,
  );

async function open(customerSubscription: object, nextCase: object) {
  scriptedBackEnd({ 'GET taster/profile': { data: { profile: { wineProfile: {} } } } });
  const wines = SubscriptionWinesResponse.fromJson({
    customerSubscription: {
      id: 1,
      shipAddressId: 1,
      creditCardId: 1,
      quantity: 6,
      ...customerSubscription,
    },
    subscription: { subscriptionNumberOfProducts: [{ quantity: 6 }, { quantity: 12 }] },
    ...nextCase,
  });
  const bloc = SubscriptionBloc.instance();
  bloc.subscriptionWinesCache.set(1, wines);
  bloc.store.subscriptionsResponse = SubscriptionsResponse.fromJson({
    allAddresses: [
      { id: 1, line1: 'Here' },
      { id: 2, line1: 'There' },
    ],
    creditCards: [{ id: 1, description: 'Visa:***:4417' }],
  });
  await show({ customerSubscription: wines.customerSubscription });
  await settle();
}

const terms = (values: object, caseProduct = false) => ({
  frequency: -99,
  subscriptionProductPricing: { caseProduct, subscriptionProductMetadata: values },
});
const wine = { name: 'Malbec', winemakerUrl: 'joaquin-altaverde' };
const stelvo = { subscriptionName: 'Stelvo', frequency: 12, mobileProduct: wine };
const cellaro = {
  subscriptionName: 'WineCellaro',
  frequency: 3,
  pricePointId: 6,
  pricePoints: [{ id: 6, description: '£10 to £12' }],
};
const vellara = {
  subscriptionName: 'Vellara',
  setPrice: 164.5,
  ...terms({ frequencyPeriod: 'quarter' }),
};
const club = {
  subscriptionName: 'Brasko Twelve',
  ...terms({ frequencyPeriod: '3 months', price: '£119.88', bottleQuantity: 12 }, true),
};

const batch = (casesStatusCode?: string, membership: object = {}) => ({
  batchMembership: { batchRun: { casesStatusCode }, ...membership },
});
const skipped = { skipped: true };
const onItsWay = { orderTracking: { trackingUrls: ['https://parcel.example/1'] } };
const bottles = { batchCase: { price: 99.5, batchCaseLines: [{ product: wine, quantity: 6 }] } };

test.each<[string, object, object, string]>([
  ['Stelvo', stelvo, {}, 'Grapes are growing! | TBC | Not the right time?'],
  [
    'Stelvo, visible',
    stelvo,
    { ...batch('VISIBLE'), ...bottles },
    "They've landed! | Your wines have arrived | £99.50 | Not the right time? | What's in the box?",
  ],
  [
    'Stelvo, pending',
    stelvo,
    batch('PENDING'),
    "We're preparing your case | For a short time | TBC | Not the right time?",
  ],
  [
    'Stelvo, skipped',
    { ...stelvo, ...skipped },
    batch('PENDING'),
    "You've skipped it | We've taken your name | Unskip",
  ],
  [
    'Stelvo, skipped according to its status code only',
    stelvo,
    batch('PENDING', { statusCode: 'S' }),
    "You've skipped it | We've taken your name | Not the right time?",
  ],
  ['Wine Cellaro', cellaro, {}, 'Rate your wines! | TBC | Not the right time?'],
  [
    'Wine Cellaro, visible',
    cellaro,
    { ...batch('VISIBLE'), ...bottles },
    "Your wines are ready | We've picked a perfect | £99.50 | Not the right time? | What's in the box?",
  ],
  [
    'Wine Cellaro, skipped',
    { ...cellaro, ...skipped },
    batch('PENDING'),
    "You've skipped it | We won't send you | Unskip",
  ],
  [
    'Wine Cellaro, locked and in delivery',
    cellaro,
    { ...batch('LOCKED'), ...onItsWay },
    'Not long now! | Your case is locked-in | TBC | Track my wine',
  ],
  ['Vellara', vellara, {}, 'Orlo is tasting... | £164.50 | Not the right time?'],
  [
    'Vellara, visible',
    vellara,
    { ...batch('VISIBLE'), ...bottles },
    "Your wines are ready | Orlo has hand-picked a | £99.50 | Not the right time? | What's in the box?",
  ],
  [
    'Vellara, postponed',
    vellara,
    batch('VISIBLE', { statusCode: 'P' }),
    "You've postponed your case | This means you're locked | £164.50",
  ],
  [
    'Vellara, skipped though visible',
    { ...vellara, ...skipped },
    batch('VISIBLE'),
    "You've skipped it | We won't send this | £164.50",
  ],
  ['a club', club, {}, 'New wines on their | £119.88 | Not the right time?'],
  [
    'a club, visible',
    club,
    batch('VISIBLE'),
    'Your wines are ready | The latest edition of | £119.88 | Not the right time?',
  ],
  ['a club, locked', club, batch('LOCKED'), 'Not long now! | Your case is locked | £119.88'],
  [
    'a club, in delivery though skipped',
    { ...club, ...skipped },
    { ...batch(), ...onItsWay },
    'On the road! | Your case is out | Unskip | Track my wine',
  ],
])('shows the status of the next case: %s', async (_, subscription, nextCase, status) => {
  await open(subscription, nextCase);
  expect(statusOfCase()).toBe(status);
});

test.each<[string, object, object, Record<string, string | undefined>]>([
  [
    'Stelvo',
    stelvo,
    {},
    { Address: 'Here', Card: 'Ending 4417', Bottles: '6', Frequency: '[Every vintage]' },
  ],
  ['Wine Cellaro', cellaro, {}, { Frequency: 'Every 3 months', 'Price range': '£10 to £12' }],
  ['Vellara', vellara, {}, { Frequency: '[Every quarter]', 'Price range': undefined }],
  ['a club', club, {}, { Bottles: '12', Frequency: '[Every 3 months]' }],
  [
    'a case that is being prepared',
    cellaro,
    batch('PENDING'),
    { Address: '[Here]', Card: '[Ending 4417]', Bottles: '[6]', 'Price range': '[£10 to £12]' },
  ],
  [
    'a case for another address',
    cellaro,
    batch('VISIBLE', { shippingAddressId: 2 }),
    { Address: 'There' },
  ],
  [
    'a skipped case, whose own address is ignored',
    { ...cellaro, ...skipped },
    batch('PENDING', { shippingAddressId: 2 }),
    { Address: '[Here]' },
  ],
])('shows the settings of %s', async (_, subscription, nextCase, settings) => {
  await open(subscription, nextCase);
  const shown = Object.keys(settings).map((name) => [name, setting(name)]);
  expect(Object.fromEntries(shown)).toEqual(settings);
});

test.each<[string, string, object]>([
  ['Stelvo', 'Meet the winemaker', stelvo],
  ['Vellara', 'Catch up with Orlo', vellara],
  ['Wine Cellaro', 'My wine profile', cellaro],
  ['Wine Cellaro', 'Mix your case', cellaro],
])('shows a subscription to %s with the link "%s"', async (_, link, subscription) => {
  await open(subscription, {});
  expect(textOnScreen().join()).toContain(link);
});

test('shows an error if the subscription that a link opens is missing or does not load, and reloads it after a tap', async () => {
  const subscription = {
    id: 1,
    subscriptionId: 5,
    subscriptionName: 'Vellara',
    statusCode: 'Active',
  };
  const { responses } = scriptedBackEnd({
    'GET subscriptions/VELLARA/code': { data: { subscription: { id: 5 } } },
    'GET account/subscriptions': { data: {} },
    'GET v2/account/subscriptions/1/wines': { status: 500 },
  });
  await show({ subscriptionCode: 'VELLARA' });
  const failure = 'Something went wrong, tap to refresh.';
  await settle();
  expect(textOnScreen()).toEqual(['Subscription details', failure, 'Cancel subscription']);

  responses['GET account/subscriptions'] = { data: { customerSubscriptionList: [subscription] } };
  await userEvent.press(screen.getByText(failure));
  await settle();
  expect(textOnScreen().slice(0, 4)).toEqual([
    'Vellara',
    'Orlo is tasting...',
    'Subscription details',
    failure,
  ]);

  responses['GET v2/account/subscriptions/1/wines'] = {
    data: { customerSubscription: subscription },
  };
  await userEvent.press(screen.getByText(failure));
  await settle();
  expect(screen.queryByText(failure)).toBeNull();
  expect(screen.getByText('TBC')).toBeOnTheScreen();
});
