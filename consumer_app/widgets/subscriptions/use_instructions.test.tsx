import { act, renderHook } from '@testing-library/react-native';
import { SubscriptionEventEdit } from '../../blocs/events/bloc_subscription_change_event';
import { SubscriptionEventFetch } from '../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { endLifetime } from '../../shared/singletons';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { useInstructions } from './use_instructions';

afterEach(() => endLifetime('customer'));

test('keeps the frequency chosen in another view when the customer saves a new price range', async () => {
  await localShop({}, { emailAddress: 'hamish.rennie@example.com' });
  const bloc = SubscriptionBloc.instance();
  bloc.emitEvent(new SubscriptionEventFetch());
  await settle();
  const subscription = () => bloc.subscriptionWithId(884_001)!;
  const { result } = await renderHook(() => useInstructions(subscription()));
  const save = async (values: { frequency?: number; pricePointId?: number }) => {
    await act(() => result.current.choose(values));
    await act(() => result.current.save());
    await settle();
  };
  await save({ frequency: 3 });
  await act(() => bloc.emitEvent(new SubscriptionEventEdit(subscription(), { frequency: 2 })));
  await settle();
  expect([result.current.shown.frequency, result.current.canSave]).toEqual([2, false]);
  await save({ pricePointId: 7 });
  expect([subscription().frequency, subscription().pricePointId]).toEqual([2, 7]);
});
