import { productRecord } from '../../../local_backend/shop/records/product_record.ts';
import { Product } from '../../model/product/product';
import { endLifetime } from '../../shared/singletons';
import { statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import {
  SubscriptionEventCancel,
  SubscriptionEventEdit,
} from '../events/bloc_subscription_change_event';
import { SubscriptionEventFetch } from '../events/bloc_subscription_event';
import { SubscriptionBloc } from '../subscription_bloc';
import { Reservations } from './reservations';

afterEach(() => endLifetime('customer'));

test('returns the latest reservation of a wine, even if the wine was loaded before the reservation changed', async () => {
  const { shop } = await localShop();
  const [customer] = shop.shop.customers;
  const item = shop.shop.catalogue.byUrl('wine-reserved')!;
  const wine = Product.fromJson(productRecord(item, customer!));
  const quantity = () => Reservations.instance().reservationOf(wine)?.quantity;
  expect(quantity()).toBe(12);

  const bloc = SubscriptionBloc.instance();
  await statesAfter(bloc, new SubscriptionEventFetch());
  const reservation = bloc.subscriptionsResponse!.customerSubscriptionList!.find(
    ({ productIdentifier }) => productIdentifier === item.productFamily.id,
  )!;
  await statesAfter(bloc, new SubscriptionEventEdit(reservation, { quantity: 18 }));
  expect(quantity()).toBe(18);
  await statesAfter(bloc, new SubscriptionEventCancel(reservation));
  expect(quantity()).toBeUndefined();
});
