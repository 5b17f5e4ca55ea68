import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import { Product } from '../model/product/product';
import { SubscriptionCode } from '../model/subscription/subscription_code';
import { SubscriptionPricePoint } from '../model/subscription/subscription_price_point';
import { endLifetime } from '../shared/singletons';
import { statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { AddAddressBloc } from './add_address_bloc';
import type { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { CheckoutBloc } from './checkout_bloc';
import { AddAddressEventFetch } from './events/bloc_add_address_event';
import {
  AuthenticationEventLogout,
  AuthenticationEventRequestReauth,
} from './events/bloc_auth_event';
import { CheckoutEventFetch, CheckoutEventFetchHoldLocations } from './events/bloc_checkout_event';
import { MyAddressesEventFetch } from './events/bloc_my_addresses_event';
import { MyCardsEventFetch } from './events/bloc_my_cards_event';
import {
  SubscriptionEventFetch,
  SubscriptionEventFetchSignupDetails,
  SubscriptionEventGetSubscription,
  SubscriptionEventUpdateTempCart,
} from './events/bloc_subscription_event';
import { WineCellaroEventFetchFirstCase } from './events/bloc_wine_cellaro_event';
import { MyAddressesBloc } from './my_addresses_bloc';
import { MyCardsBloc } from './my_cards_bloc';
import { SubscriptionBloc } from './subscription_bloc';
import { WineCellaroBloc } from './wine_cellaro_bloc';

afterEach(() => endLifetime('customer'));
afterEach(() => void jest.useRealTimers());

const loads =
  <E extends BlocEvent, S>(create: () => BlocEventStateBase<E, S>, event: () => E) =>
  () => {
    const bloc = create();
    return async () => (await statesAfter(bloc, event())).at(-1);
  };

const checkout = () => new CheckoutBloc({ ordered: () => {}, notOrdered: () => {} });
const subscriptions = () => SubscriptionBloc.instance();
const everything = { fetchAddresses: true, fetchCards: true };
const reservable = Product.fromJson({
  id: 20109,
  mobileSubscriptionProducts: [{ productIdentifier: 51008, subscriptionId: 7 }],
});

// The payment provider stores a new card without our session: the reload after it can be the first refused request.
test.each([
  ['the checkout', loads(checkout, () => new CheckoutEventFetch())],
  ['its stores', loads(checkout, () => new CheckoutEventFetchHoldLocations(310551))],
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
  const { control, password, reports, session } = await localShop();
  await control('basket', { items: { 'wine-liked': 6 } });
  jest.useFakeTimers();
  const load = open();
  const before = await load();
  await control('expire');
  reports.length = 0;
  password.signIn = () => session.login(demoCustomer.password);
  expect(await load()).toEqual(before);
  expect(reports).toContainEqual(expect.any(AuthenticationEventRequestReauth));
  expect(reports).not.toContainEqual(expect.any(AuthenticationEventLogout));
});
