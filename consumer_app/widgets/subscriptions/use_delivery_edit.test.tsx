import { act, renderHook } from '@testing-library/react-native';
import { SubscriptionEventFetch } from '../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { endLifetime } from '../../shared/singletons';
import {
  laterCasesTexts,
  subscriptionRefusalTexts,
} from '../../strings/uk/subscription_refusal_texts';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { useDeliveryEdit } from './use_delivery_edit';
import type { DeliveryScope } from './use_delivery_edit';

afterEach(() => endLifetime('customer'));

const subscriptionId = 884_001;

test('allows a retry after an error, but not with a delivery address that was refused', async () => {
  const { control } = await localShop({}, { emailAddress: 'hamish.rennie@example.com' });
  const bloc = SubscriptionBloc.instance();
  bloc.emitEvent(new SubscriptionEventFetch());
  await settle();
  const [, farm, shetland] = bloc.subscriptionsResponse!.allAddresses!;
  const subscription = bloc.subscriptionWithId(subscriptionId)!;
  const { result } = await renderHook(() => useDeliveryEdit('address', subscription));
  const choose = (shippingAddress: typeof farm) =>
    act(() => result.current.choose({ shippingAddress }));
  const save = async () => {
    await act(() => result.current.save());
    await settle();
  };
  const currentState = () => {
    const { canSave, outcome, refusal } = result.current;
    return { canSave, outcome, refusal };
  };
  expect(result.current.canSave).toBe(false);

  await choose(shetland);
  await save();
  const refusal = subscriptionRefusalTexts.address;
  expect(currentState()).toEqual({ canSave: false, outcome: 'refused', refusal });
  await choose(farm);
  expect(currentState()).toMatchObject({ canSave: true, refusal: undefined });

  const path = 'account/update-customer-subscription';
  const message = 'Please try again later.';
  await control('fault', { method: 'POST', path, fault: 'code', value: 500, message });
  await save();
  expect(currentState()).toEqual({ canSave: true, outcome: 'refused', refusal: message });
  await save();
  expect(currentState()).toEqual({ canSave: false, outcome: 'done', refusal: undefined });
  expect(result.current.shown.shippingAddress?.id).toBe(farm!.id);

  await act(() => result.current.setForAll(false));
  await choose(bloc.subscriptionsResponse!.allAddresses![0]);
  await save();
  expect(bloc.subscriptionWithId(subscriptionId)?.shipAddressId).toBe(farm!.id);
  await act(() => result.current.setForAll(true));
  expect(result.current.canSave).toBe(true);
});

test.each(['card', 'nextCase'] as const)(
  'saves a new card without overwriting the addresses that were changed on the website (scope "%s")',
  async (scope) => {
    const emailAddress = 'hamish.rennie@example.com';
    const { onWebsite, shop } = await localShop({}, { emailAddress });
    const bloc = SubscriptionBloc.instance();
    bloc.emitEvent(new SubscriptionEventFetch());
    await settle();
    const { result } = await renderHook(() =>
      useDeliveryEdit(scope, bloc.subscriptionWithId(subscriptionId)!),
    );
    const farm = bloc.subscriptionsResponse!.allAddresses![1]!.id!;
    await onWebsite({
      subscriptions: { [subscriptionId]: { shipAddressId: farm, billAddressId: farm } },
    });
    const card = bloc.subscriptionsResponse!.creditCards![1]!;
    await act(() => result.current.choose({ card }));
    await act(() => result.current.save());
    await settle();
    expect(result.current.outcome).toBe('done');
    const { billAddressId, nextCase, shipAddressId } =
      shop.shop.customerByEmail(emailAddress)!.subscriptions[0]!;
    const { billingAddressId = farm, creditCardId, shippingAddressId = farm } = nextCase;
    const addresses = [billAddressId, shipAddressId, billingAddressId, shippingAddressId];
    expect([creditCardId, new Set(addresses)]).toEqual([card.id, new Set([farm])]);
  },
);

test.each<[string, DeliveryScope, object]>([
  ['in the row of a subscription', 'subscription', { state: 'VISIBLE', arrivesIn: [11, 15] }],
  [
    'in the row of a subscription whose next case is being assembled',
    'subscription',
    { state: 'PENDING' },
  ],
  [
    'on the page of a subscription whose next case was assembled after the page had loaded',
    'address',
    { state: 'VISIBLE', arrivesIn: [11, 15] },
  ],
])(
  'also changes the address of the next case when the customer sets an address for all cases %s',
  async (_, scope, nextCase) => {
    const emailAddress = 'hamish.rennie@example.com';
    const { control, onWebsite, shop } = await localShop({}, { emailAddress });
    const [stored] = shop.shop.customerByEmail(emailAddress)!.subscriptions;
    stored!.nextCase = {};
    const bloc = SubscriptionBloc.instance();
    bloc.emitEvent(new SubscriptionEventFetch());
    await settle();
    await onWebsite({ subscriptions: { [subscriptionId]: { nextCase } } });
    const { result } = await renderHook(() =>
      useDeliveryEdit(scope, bloc.subscriptionWithId(subscriptionId)!),
    );
    const farm = bloc.subscriptionsResponse!.allAddresses![1]!;
    const save = async () => {
      await act(() => result.current.save());
      await settle();
    };
    await act(() => result.current.choose({ shippingAddress: farm }));
    const path = `account/subscriptions/${subscriptionId}/details`;
    await control('fault', { method: 'PUT', path, fault: 'code', value: 500 });
    await save();
    expect(result.current).toMatchObject({ outcome: 'refused', canSave: true });
    await save();
    expect(result.current).toMatchObject({ outcome: 'done', canSave: false });
    expect([stored!.shipAddressId, stored!.nextCase.shippingAddressId]).toEqual([farm.id, farm.id]);
  },
);

test('saves an address for later cases if it is too late to change the next case, and explains that only once', async () => {
  const emailAddress = 'hamish.rennie@example.com';
  const { onWebsite } = await localShop({}, { emailAddress });
  const bloc = SubscriptionBloc.instance();
  bloc.emitEvent(new SubscriptionEventFetch());
  await settle();
  const subscription = () => bloc.subscriptionWithId(subscriptionId)!;
  const { result } = await renderHook(() => useDeliveryEdit('subscription', subscription()));
  await onWebsite({ subscriptions: { [subscriptionId]: { nextCase: { state: 'LOCKED' } } } });
  const [home, farm] = bloc.subscriptionsResponse!.allAddresses!;
  const save = async (shippingAddress: typeof farm) => {
    await act(() => result.current.choose({ shippingAddress }));
    await act(() => result.current.save());
    await settle();
    return [result.current.refusal, subscription().shipAddressId];
  };
  expect(await save(farm)).toEqual([
    `This case cannot be changed now. ${laterCasesTexts.saved}`,
    farm!.id,
  ]);
  expect(await save(home)).toEqual([undefined, home!.id]);
});
