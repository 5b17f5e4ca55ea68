import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { SubscriptionBloc } from '../blocs/subscription_bloc';
import { SubscriptionWinesResponse } from '../model/subscription/subscription_wines_response';
import { SubscriptionsResponse } from '../model/subscription/subscriptions_response';
import { endLifetime } from '../shared/singletons';
import { scriptedBackEnd } from '../testing/back_end';
import { settle } from '../testing/settle';
import { wordsOnScreen } from '../testing/words_on_screen';
import { SubscriptionDetailPage } from './subscription_detail_page';

const passedOver =
  /^(Stelvo|Malbec|Wine Cellaro|Vellara|Brasko Twelve|Total| \(to pay|About|Cancel|.*:$)/;

/** The page above and below "Subscription details", in short. What cannot be edited stands in brackets. */
function shortly(words: string[]) {
  const middle = words.indexOf('Subscription details');
  return [words.slice(0, middle), words.slice(middle + 1)].map((half) =>
    // The symbol in the bar says the same as the heading.
    [...new Set(half.filter((text) => !passedOver.test(text)))]
      .map((text) =>
        text.replace(/(.*), cannot be changed.*/, '[$1]').replace(/^Edit (.)/, 'edit $1'),
      )
      .map((text) => text.split(',', 1)[0]!.split(' ').slice(0, 4).join(' '))
      .join(' | '),
  );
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
  bloc.subscriptionsResponse = SubscriptionsResponse.fromJson({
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

const run = (casesStatusCode?: string, membership: object = {}) => ({
  batchMembership: { batchRun: { casesStatusCode }, ...membership },
});
const skipped = { skipped: true };
const onItsWay = { orderTracking: { trackingUrls: ['https://parcel.example/1'] } };
const bottles = { batchCase: { price: 99.5, batchCaseLines: [{ product: wine, quantity: 6 }] } };

const free = 'Here | edit address | Ending 4417 | edit card | 6 | edit bottles';
const fixed = 'Here | [Address] | Ending 4417 | [Card] | 6 | [Bottles]';
const vintage = 'Every vintage | [Frequency] | Meet the winemaker';
const quarter = 'Every quarter | [Frequency] | Catch up with Orlo';
const dozen = `${free.replace('6', '12')} | Every 3 months | [Frequency]`;
const monthly = 'Every 3 months | edit frequency | £10 to £12 | edit price range | My wine profile';

test.each<[string, object, object, above: string, below: string]>([
  ['Stelvo', stelvo, {}, 'Grapes are growing! | TBC | Not the right time?', `${free} | ${vintage}`],
  [
    'Stelvo, visible',
    stelvo,
    { ...run('VISIBLE'), ...bottles },
    "They've landed! | Your wines have arrived | £99.50 | Not the right time? | What's in the box?",
    `${free} | ${vintage}`,
  ],
  [
    'Stelvo, pending',
    stelvo,
    run('PENDING'),
    "We're preparing your case | For a short time | TBC | Not the right time?",
    `${fixed} | ${vintage}`,
  ],
  [
    'Stelvo, skipped',
    { ...stelvo, ...skipped },
    run('PENDING'),
    "You've skipped it | We've taken your name | Unskip",
    `${fixed} | ${vintage}`,
  ],
  [
    'Stelvo, skipped by the letter alone',
    stelvo,
    run('PENDING', { statusCode: 'S' }),
    "You've skipped it | We've taken your name | Not the right time?",
    `${fixed} | ${vintage}`,
  ],
  [
    'Wine Cellaro',
    cellaro,
    {},
    'Rate your wines! | TBC | Not the right time?',
    `${free} | ${monthly} | Mix your case`,
  ],
  [
    'Wine Cellaro, visible, for another address',
    cellaro,
    { ...run('VISIBLE', { shippingAddressId: 2 }), ...bottles },
    "Your wines are ready | We've picked a perfect | £99.50 | Not the right time? | What's in the box?",
    `${free.replace('Here', 'There')} | ${monthly}`,
  ],
  [
    'Wine Cellaro, skipped, so the other address does not count',
    { ...cellaro, ...skipped },
    run('PENDING', { shippingAddressId: 2 }),
    "You've skipped it | We won't send you | Unskip",
    `${fixed} | Every 3 months | [Frequency] | £10 to £12 | [Price range] | My wine profile`,
  ],
  [
    'Wine Cellaro, locked and on its way',
    cellaro,
    { ...run('LOCKED'), ...onItsWay },
    'Not long now! | Your case is locked-in | TBC | Track my wine',
    `${free} | ${monthly}`,
  ],
  [
    'Vellara',
    vellara,
    {},
    'Orlo is tasting... | £164.50 | Not the right time?',
    `${free} | ${quarter}`,
  ],
  [
    'Vellara, visible',
    vellara,
    { ...run('VISIBLE'), ...bottles },
    "Your wines are ready | Orlo has hand-picked a | £99.50 | Not the right time? | What's in the box?",
    `${free} | ${quarter}`,
  ],
  [
    'Vellara, postponed',
    vellara,
    run('VISIBLE', { statusCode: 'P' }),
    "You've postponed your case | This means you're locked | £164.50",
    `${free} | ${quarter}`,
  ],
  [
    'Vellara, skipped though visible',
    { ...vellara, ...skipped },
    run('VISIBLE'),
    "You've skipped it | We won't send this | £164.50",
    `${free} | ${quarter}`,
  ],
  ['a club', club, {}, 'New wines on their | £119.88 | Not the right time?', dozen],
  [
    'a club, visible',
    club,
    run('VISIBLE'),
    'Your wines are ready | The latest edition of | £119.88 | Not the right time?',
    dozen,
  ],
  ['a club, locked', club, run('LOCKED'), 'Not long now! | Your case is locked | £119.88', dozen],
  [
    'a club, on its way though skipped',
    { ...club, ...skipped },
    { ...run(), ...onItsWay },
    'On the road! | Your case is out | Unskip | Track my wine',
    dozen,
  ],
])('%s', async (_, subscription, nextCase, above, below) => {
  await open(subscription, nextCase);
  expect(shortly(wordsOnScreen())).toEqual([above, below]);
});

test('a link that names no subscription of the customer’s says so, and a tap looks again', async () => {
  const subscription = {
    id: 1,
    subscriptionId: 5,
    subscriptionName: 'Vellara',
    statusCode: 'Active',
  };
  const { answers } = scriptedBackEnd({
    'GET subscriptions/VELLARA/code': { data: { subscription: { id: 5 } } },
    'GET account/subscriptions': { data: {} },
    'GET v2/account/subscriptions/1/wines': { status: 500 },
  });
  await show({ subscriptionCode: 'VELLARA' });
  const failure = 'Something went wrong, tap to refresh.';
  await settle();
  expect(wordsOnScreen()).toEqual(['Subscription details', failure, 'Cancel subscription']);

  answers['GET account/subscriptions'] = { data: { customerSubscriptionList: [subscription] } };
  await userEvent.press(screen.getByText(failure));
  await settle();
  expect(wordsOnScreen().slice(0, 4)).toEqual([
    'Vellara',
    'Orlo is tasting...',
    'Subscription details',
    failure,
  ]);

  answers['GET v2/account/subscriptions/1/wines'] = {
    data: { customerSubscription: subscription },
  };
  await userEvent.press(screen.getByText(failure));
  await settle();
  expect(screen.queryByText(failure)).toBeNull();
  expect(screen.getByText('TBC')).toBeOnTheScreen();
});
