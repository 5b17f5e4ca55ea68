/*
 * Runs the app's blocs against a local shop whose session expires before a load or in the middle
 * of a change, and checks which password prompts, logouts and errors end up in `reports`. The
 * tables hold functions instead of blocs, because a bloc must be created after `localShop()` has
 * started. For a change, `prepare` loads what the change needs while the session is still valid
 * and returns a function that starts it. `control` alters the state of the shop, and an entry in
 * `responses` replaces the answer to one call, by method and path.
 */
import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import { Product } from '../model/product/product';
import { ExpiredCartItem } from '../model/checkout/expired_cart_item';
import { LikeSuggestion, LikeSuggestionType } from '../model/rating/like_suggestion';
import { LinkedSubscription } from '../model/subscription/linked_subscription';
import { SubscriptionCode } from '../model/subscription/subscription_code';
import { SubscriptionPricePoint } from '../model/subscription/subscription_price_point';
import { QuizType } from '../model/wine_profile/quiz';
import { changeAtBackEnd } from '../services/http/changes';
import { cancelEvents } from '../shared/event_origin';
import { endLifetime } from '../shared/singletons';
import { path } from '../shared/url';
import { noResponse, someCaller } from '../testing/back_end';
import { statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { AccountBloc } from './account_bloc';
import { AddAddressBloc } from './add_address_bloc';
import type { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { CheckoutBloc } from './checkout_bloc';
import { AccountEventFetchBalance } from './events/bloc_account_event';
import { AddAddressEventAdd, AddAddressEventFetch } from './events/bloc_add_address_event';
import {
  AuthenticationEventLogout,
  AuthenticationEventRequestReauth,
} from './events/bloc_auth_event';
import type { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import {
  CheckoutEventAddUpsell,
  CheckoutEventFetch,
  CheckoutEventFetchHoldLocations,
} from './events/bloc_checkout_event';
import {
  MyAddressesEventFetch,
  MyAddressesEventSetDefaultBilling,
  MyAddressesEventTransferSubscriptions,
} from './events/bloc_my_addresses_event';
import { ExpiredItemsEventAdd } from './events/bloc_expired_items_event';
import { MyCardsEventFetch, MyCardsEventRemove } from './events/bloc_my_cards_event';
import { RatingEventDislike, RatingEventPerformSuggestions } from './events/bloc_rating_event';
import { SubscriptionEventPostSubscription } from './events/bloc_signup_event';
import {
  SubscriptionEventFetch,
  SubscriptionEventFetchSignupDetails,
  SubscriptionEventGetSubscription,
  SubscriptionEventUpdateTempCart,
} from './events/bloc_subscription_event';
import { WineCellaroEventFetchFirstCase } from './events/bloc_wine_cellaro_event';
import {
  WineProfileEventCompleteQuiz,
  WineProfileEventFetchQuiz,
} from './events/bloc_wine_profile_event';
import { ExpiredItemsBloc } from './expired_items_bloc';
import { MyAddressesBloc } from './my_addresses_bloc';
import { MyCardsBloc } from './my_cards_bloc';
import { RatingBloc } from './rating_bloc';
import { SubscriptionBloc } from './subscription_bloc';
import { WineCellaroBloc } from './wine_cellaro_bloc';
import { WineProfileBloc } from './wine_profile_bloc';

// `ExpiredItemsBloc` is a singleton of this lifetime and remembers earlier additions in its
// `baselines`. Without this, a later test could find state that belongs to the customer of an
// earlier one.
afterEach(() => endLifetime('customer'));
// The tests switch to fake timers and don't switch back themselves. A hook does it even if an
// expectation has failed.
afterEach(() => void jest.useRealTimers());

/**
 * Works in two stages. The table calls it while the file is being loaded, when there is no shop
 * yet, so it takes factories. The test calls the returned function to create the bloc, and gets
 * another function that emits a new event on each call and resolves to the last state.
 */
const loads =
  <E extends BlocEvent, S>(create: () => BlocEventStateBase<E, S>, event: () => E) =>
  () => {
    // Created once per test, so that the load after the expiry goes through the same bloc as the
    // one before it.
    const bloc = create();
    return async () => (await statesAfter(bloc, event())).at(-1);
  };

const checkout = () => new CheckoutBloc({ ordered: () => {}, notOrdered: () => {} });
/**
 * A function, because the singleton has to be looked up in the running test. A constant would
 * still refer to the bloc of a lifetime that has ended.
 */
const subscriptions = () => SubscriptionBloc.instance();
const everything = { fetchAddresses: true, fetchCards: true };
const reservable = Product.fromJson({
  id: 20109,
  mobileSubscriptionProducts: [{ productIdentifier: 51008, subscriptionId: 7 }],
});

// A new card is sent to the payment provider, not to our back end. If the session has expired by then, the app notices
// that only when it next loads data.
test.each([
  ['the checkout', loads(checkout, () => new CheckoutEventFetch())],
  [
    'the pick-up stores of the checkout',
    loads(checkout, () => new CheckoutEventFetchHoldLocations(310551)),
  ],
  [
    'the cards',
    loads(
      () => new MyCardsBloc(),
      () => new MyCardsEventFetch(),
    ),
  ],
  [
    'the addresses',
    loads(
      () => new MyAddressesBloc(),
      () => new MyAddressesEventFetch(true),
    ),
  ],
  [
    'the countries for a new address',
    loads(
      () => new AddAddressBloc(),
      () => new AddAddressEventFetch(),
    ),
  ],
  ['the subscriptions', loads(subscriptions, () => new SubscriptionEventFetch())],
  [
    'the choices of a sign-up',
    loads(
      subscriptions,
      () => new SubscriptionEventFetchSignupDetails(SubscriptionCode.WineCellaro, everything),
    ),
  ],
  [
    'the first case of a sign-up',
    loads(
      () => new WineCellaroBloc(),
      () => new WineCellaroEventFetchFirstCase(12, new SubscriptionPricePoint()),
    ),
  ],
  [
    'the price of a first case',
    loads(subscriptions, () => new SubscriptionEventUpdateTempCart(310551, undefined)),
  ],
  [
    'the terms of a reservation',
    loads(subscriptions, () => new SubscriptionEventGetSubscription(reservable)),
  ],
])('prompts for the password when the session has expired, and then loads %s', async (_, open) => {
  // Loads twice, with the expiry in between. The first load gives the state that the second one
  // must reach again after the customer has signed in.
  const { control, passwordPrompt, reports, session } = await localShop();
  await control('basket', { items: { 'wine-liked': 6 } });
  jest.useFakeTimers();
  const load = open();
  const before = await load();
  await control('expire');
  // Empties the array in place, since the shop keeps adding to this same array. Reports of the
  // first load must not count below.
  reports.length = 0;
  // Answers the prompt with the right password, so that the session is valid again and the
  // interrupted load can go on.
  passwordPrompt.signIn = () => session.login(demoCustomer.password);
  // A load that was given up at the expiry would end in another state, for example one with a
  // failure.
  expect(await load()).toEqual(before);
  expect(reports).toContainEqual(expect.any(AuthenticationEventRequestReauth));
  expect(reports).not.toContainEqual(expect.any(AuthenticationEventLogout));
});

/**
 * Sends the event that loads the page, waits for its states and returns the bloc. The intersection
 * in the type of `bloc` lets TypeScript infer `S` from the argument, while `B` keeps the concrete
 * class, so that callers can read members such as `cards`.
 */
const open = async <E extends BlocEvent, S, B extends BlocEventStateBase<E, S>>(
  bloc: B & BlocEventStateBase<E, S>,
  event: E,
): Promise<B> => {
  await statesAfter(bloc, event);
  return bloc;
};
const openCards = () => open(new MyCardsBloc(), new MyCardsEventFetch());
const openAddresses = () => open(new MyAddressesBloc(), new MyAddressesEventFetch(true));
const removalOptions = { checkLinkedSubscriptions: false, fetchAfterRemove: false };
const newAddress = {
  addressee: '',
  line1: '2 Orchard Cottages',
  line2: '',
  city: 'Wells',
  region: '',
};

/**
 * Needs the subscriptions to be loaded already, or `subscriptionsResponse!` throws. It links the
 * first of them to the first address, so that there is something to move to the second. Two rows
 * of the table share this function: they start the same event, but the session expires during a
 * different call of it.
 */
const moveSubscriptions = async () => {
  const bloc = await openAddresses();
  const [from, to] = bloc.addresses!;
  const { id } = subscriptions().subscriptionsResponse!.customerSubscriptionList![0]!;
  from!.linkedCustomerSubscriptions = [new LinkedSubscription({ id })];
  return () => bloc.emitEvent(new MyAddressesEventTransferSubscriptions(to!, from!));
};

// Each row has a description, the call during which the session expires, and the preparation of
// the change.
test.each<[string, string, () => Promise<() => void>]>([
  [
    'the removal of a card',
    'POST customer/remove_card',
    async () => {
      const bloc = await openCards();
      return () => bloc.emitEvent(new MyCardsEventRemove(bloc.cards![0]!, removalOptions));
    },
  ],
  [
    'a default address',
    'POST customer/set_default_billing_address',
    async () => {
      const bloc = await openAddresses();
      const [address] = bloc.addresses!;
      return () => bloc.emitEvent(new MyAddressesEventSetDefaultBilling(address!));
    },
  ],
  ['the move of subscriptions', 'PUT account/subscriptions/addresses.json', moveSubscriptions],
  [
    'the removal of an address after the move of its subscriptions',
    'POST customer/remove_address',
    moveSubscriptions,
  ],
  [
    'a new address',
    'POST customer/address/add',
    async () => {
      const event = new AddAddressEventAdd({ ...newAddress, postcode: 'BA5 2PX', country: 'UK' });
      return () => new AddAddressBloc().emitEvent(event);
    },
  ],
  [
    'an addition in the checkout',
    'POST cart/add',
    async () => {
      const bloc = await open(checkout(), new CheckoutEventFetch());
      return () => bloc.emitEvent(new CheckoutEventAddUpsell(reservable));
    },
  ],
])(
  "doesn't repeat a cancelled password prompt if the session has expired during %s",
  async (_, call, prepare) => {
    const { responses, control, reports } = await localShop();
    await control('basket', { items: { 'wine-liked': 6 } });
    // Has to come before `prepare`, because `moveSubscriptions` reads the loaded subscriptions.
    await statesAfter(subscriptions(), new SubscriptionEventFetch());
    const change = await prepare();
    // The app gets no answer, so it can't tell whether the change was applied, and it can't find
    // out without a valid session. That leads to the prompt, which nobody answers with a password
    // here.
    responses[call] = async () => {
      await control('expire');
      return noResponse();
    };
    jest.useFakeTimers();
    reports.length = 0;
    change();
    // `change` only emits an event and returns nothing to wait for. Advancing the fake clock by 30
    // seconds runs the delayed checks at once, and the async variant also lets promises settle
    // between the timers.
    await jest.advanceTimersByTimeAsync(30_000);
    // Compares the whole array, so a second prompt would fail the test as a third element. The
    // order matters too: first the prompt, then the message that the result is unknown.
    expect(reports).toEqual([
      expect.any(AuthenticationEventRequestReauth),
      expect.objectContaining({ error: expect.stringMatching('not clear yet whether') }),
    ]);
  },
);

test("doesn't reopen a password prompt that the customer has cancelled while signing up for a subscription", async () => {
  const { responses, control, ownResponse, reports } = await localShop();
  // The shop handles the sign-up first, while the session is still valid. Only then does the
  // session expire and `cancelEvents` act as the customer's cancellation, so the successful
  // response arrives after both.
  responses['POST customer/subscriptions'] = async (request) => {
    const response = await ownResponse(request);
    await control('expire');
    cancelEvents();
    return response;
  };
  const values = { subscriptionId: 5, frequency: -99, addressId: 310551 };
  jest.useFakeTimers();
  await statesAfter(subscriptions(), new SubscriptionEventPostSubscription(1, values));
  // The sign-up counts as confirmed although its event was cancelled, and nothing was reported
  // during the whole test, not even a prompt.
  expect([subscriptions().signups.status, reports]).toEqual(['confirmed', []]);
});

/**
 * The `urlString` must match the path of the dislike call in the table below, and the `id` is that
 * of the alternate product in the row with the sold-out wine.
 */
const wine = new Product({ id: 20108, urlString: 'wine-fine' });

// Has the same columns as the table above, but here the changes succeed, and it is another request
// that runs into the expired session.
test.each<[string, string, () => Promise<() => void>]>([
  [
    'the removal of a card',
    'POST customer/remove_card',
    async () => {
      const bloc = await openCards();
      return () => bloc.emitEvent(new MyCardsEventRemove(bloc.cards!.at(-1)!, removalOptions));
    },
  ],
  [
    'a dislike',
    'POST wines/wine-fine/dislike',
    async () => {
      await statesAfter(AccountBloc.instance(), new AccountEventFetchBalance());
      return () => new RatingBloc().emitEvent(new RatingEventDislike(wine, 'FAULTY', []));
    },
  ],
  [
    'the purchase of a suggested wine',
    'POST cart/add',
    async () => {
      const likeSuggestions = [new LikeSuggestion(LikeSuggestionType.BuyProductAgain, '')];
      const event = new RatingEventPerformSuggestions({ product: wine, likeSuggestions });
      return () => new RatingBloc().emitEvent(event);
    },
  ],
  [
    'the replacement of a sold-out wine',
    'POST cart/add',
    async () => {
      // With `isAlternate` set, `ExpiredItemsBloc` adds product 20108. The item has no quantity,
      // so it adds 1.
      const item = new ExpiredCartItem({ id: 1, alternateProductId: 20108 });
      return () => ExpiredItemsBloc.instance().emitEvent(new ExpiredItemsEventAdd(item, true));
    },
  ],
  [
    'the submission of a quiz',
    'POST taster/profile',
    async () => {
      const { editProfile } = QuizType;
      const bloc = await open(new WineProfileBloc(), new WineProfileEventFetchQuiz(editProfile));
      return () => bloc.emitEvent(new WineProfileEventCompleteQuiz('', '', editProfile));
    },
  ],
])(
  'opens no login page or second password prompt if the customer cancels the prompt of another request during %s',
  async (_, call, prepare) => {
    // No subscription uses her card, so the back end accepts its removal.
    const hannah = { emailAddress: 'hannah.birch@example.com' };
    const { responses, control, ownResponse, reports } = await localShop({}, hannah);
    const change = await prepare();
    // The order makes the case. The shop applies the change, the session expires, and another
    // request then opens the prompt. Because that request is awaited, its prompt has been
    // cancelled by the time the response to the change reaches the bloc.
    responses[call] = async (request) => {
      const response = await ownResponse(request);
      await control('expire');
      await changeAtBackEnd(someCaller, 'post', path`buddy/inviteFriends/copyInvite`);
      return response;
    };
    jest.useFakeTimers();
    reports.length = 0;
    change();
    await jest.advanceTimersByTimeAsync(30_000);
    // The one prompt belongs to the other request. Whatever the bloc does after its change, such
    // as reloading data, must add neither a prompt nor a logout.
    expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
  },
);

test('reloads the checkout on "Retry", even if the customer has cancelled a password prompt since the failure', async () => {
  const { responses, control, reports } = await localShop();
  await control('basket', { items: { 'wine-liked': 6 } });
  const bloc = await open(checkout(), new CheckoutEventFetch());
  // Set after the checkout has been opened, so that only the reload following the addition fails.
  responses['GET cart/checkoutdetails'] = { status: 500 };
  reports.length = 0;
  await statesAfter(bloc, new CheckoutEventAddUpsell(wine));
  // `reports` was emptied just before the addition, so its first element is the failure. Its
  // `request.event` is what "Retry" emits.
  const [failure] = reports as AuthenticationEventNetworkError[];
  // Cancels the events so far, including the one that failed. The retried event has to run
  // regardless.
  cancelEvents();
  // Removes the override, so that the shop itself answers the retry.
  delete responses['GET cart/checkoutdetails'];
  const states = await statesAfter(bloc, failure!.request.event as CheckoutEventFetch);
  expect(states.at(-1)).toMatchObject({ isLoaded: true });
});
