import { Product } from '../../model/product/product';
import { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { flagsSet, statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import {
  SubscriptionEventFetchSwapBottles,
  SubscriptionEventFetchWines,
  SubscriptionEventSwapBottle,
} from '../events/bloc_subscription_event';
import { SubscriptionBloc } from '../subscription_bloc';

const swap = 'account/subscriptions/881001/products/swap';

test.each([
  ['', undefined, ['isLoaded', 'swapped'], 0],
  [' whose answer gets lost', 'lost', ['isLoaded', 'swapped'], 0],
  [' that never arrives', 'drop', ['hasNetworkFailure'], 1],
  [' that is refused', 'code', ['hasNetworkFailure'], 1],
])('a bottle gives way to one that is in stock by a swap%s', async (_, fault, flags, told) => {
  const emailAddress = 'ravi.chandrasekaran@example.com';
  const { calls, control, reports } = await localShop({}, { emailAddress });
  const bloc = new SubscriptionBloc();
  const customerSubscription = new CustomerSubscription({ id: 881_001 });
  await statesAfter(bloc, new SubscriptionEventFetchWines({ customerSubscription, refresh: true }));
  const ask = new SubscriptionEventFetchSwapBottles(customerSubscription);
  expect((await statesAfter(bloc, ask)).map(flagsSet)).toEqual([['isFetchingSwapBottles'], []]);
  const { batchSwapProducts = [] } = bloc.swapOptions!;
  expect(batchSwapProducts.some(({ availableStock }) => availableStock === 0)).toBe(true);

  const replacedProduct = new Product({ id: 20109 });
  const [first, ...others] = bloc.buildSwapOptions(replacedProduct);
  expect(first).toBe(replacedProduct);
  expect(others.every(({ stockLevel = 0 }) => stockLevel > 0)).toBe(true);
  if (fault) await control('fault', { method: 'POST', path: swap, fault, value: 299 });
  const wanted = { replacedProduct, newProduct: others[0]!, customerSubscription };
  const states = await statesAfter(bloc, new SubscriptionEventSwapBottle(wanted));
  expect(states.map(flagsSet)).toEqual([['isSwappingBottle'], flags]);
  expect(calls.filter((call) => call.startsWith('POST'))).toEqual([`POST ${swap}?id=881001`]);
  expect(reports).toHaveLength(told);
});
