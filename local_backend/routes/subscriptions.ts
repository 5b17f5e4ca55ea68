import { ok, refused } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';
import { addressRecord } from '../shop/records/address_record.ts';
import { cardRecord } from '../shop/records/card_record.ts';
import { monthOf } from '../shop/records/dates.ts';
import {
  cancellationReasons,
  fullSubscriptionRecord,
  nextCaseRecord,
} from '../shop/records/next_case_record.ts';
import { productRecord } from '../shop/records/product_record.ts';
import { subscriptionProduct } from '../shop/records/subscription_product.ts';
import { offerRecord } from '../shop/records/subscription_record.ts';
import type { Product } from '../shop/seed/item.ts';
import { offers } from '../shop/subscriptions/offers.ts';
import { swapBottle, swapsFor } from '../shop/subscriptions/swaps.ts';

const unknownSubscription = refused(404, 'There is no such subscription.');

export const subscriptionRoutes = [
  route('GET', 'account/subscriptions', ({ customer, shop }) => {
    const { hasNoEmptyList, subscriptions } = customer;
    // If `hasNoEmptyList` is set, leave out cancelled subscriptions. If none remain, respond with an error instead of
    // an empty list.
    const listed = subscriptions.filter(({ isCancelled }) => !(hasNoEmptyList && isCancelled));
    return hasNoEmptyList && listed.length === 0
      ? refused(500, 'There are no subscriptions.')
      : ok({
          allAddresses: customer.addresses.map((each) => addressRecord(each, customer)),
          cancellationReasons,
          creditCards: customer.cards.map((each) => cardRecord(each, customer)),
          customerSubscriptionList: listed.map((subscription) =>
            fullSubscriptionRecord(subscription, customer, shop.catalogue),
          ),
        });
  }),

  route('GET', 'v2/account/subscriptions/{id}/wines', ({ call, customer, params, shop }) => {
    const subscription = customer.subscriptions.find(({ id }) => String(id) === params.id);
    return subscription
      ? ok(
          nextCaseRecord(
            subscription,
            customer,
            shop.catalogue,
            `http://${String(call.headers.host)}`,
          ),
        )
      : unknownSubscription;
  }),

  route('GET', 'account/subscriptions/{id}/products/swap', ({ customer, params, query, shop }) => {
    const subscription = customer.subscriptions.find(({ id }) => String(id) === params.id);
    if (!subscription) return unknownSubscription;
    const free = query.get('free') === 'true';
    return ok({
      batchSwapProducts: swapsFor(subscription, shop.catalogue).map((item) => ({
        id: subscription.id * 100_000 + item.id,
        productId: item.id,
        productFamilyId: item.productFamily.id,
        availableStock: item.stockLevel,
        free,
        product: productRecord(item, customer),
      })),
    });
  }),

  route('POST', 'account/subscriptions/{id}/products/swap', ({ call, customer, params, shop }) => {
    const subscription = customer.subscriptions.find(({ id }) => String(id) === params.id);
    const { free, newProductId, originalProductId } = jsonOf(call);
    const [from, to] = [originalProductId, newProductId].map((id) =>
      shop.catalogue.byId(Number(id)),
    );
    if (!subscription || !from || !to) return unknownSubscription;
    const isOffered =
      swapsFor(subscription, shop.catalogue).includes(to as Product) && to.stockLevel > 0;
    return isOffered && swapBottle(subscription, from.urlString, to.urlString, free === 'true')
      ? ok()
      : refused(400, 'This bottle cannot be swapped.');
  }),

  route('GET', 'subscriptions/{code}/code', ({ customer, params }) => {
    const offer = offers.find(({ code }) => code === params.code);
    return offer ? ok({ subscription: offerRecord(offer, customer) }) : unknownSubscription;
  }),

  route('GET', 'customer/subscriptions/products', ({ query, shop, customer }) => {
    const families = query.getAll('productFamilyIds').map(Number);
    return ok({
      subscriptionProducts: shop.catalogue.items
        .filter((item) => item.canBeReserved && families.includes(item.productFamily.id))
        .map((item) => subscriptionProduct(item, customer.subscriptionsTo(item).length > 0)),
    });
  }),

  route('GET', 'customer/subscriptions', ({ customer, query, shop }) => {
    const item = shop.catalogue.byId(Number(query.get('productId')));
    if (!item?.canBeReserved) return refused(404, 'This product cannot be reserved.');
    const terms = subscriptionProduct(item, false);
    const [address] = customer.addresses;
    const [card] = customer.cards;
    return ok({
      creditCard: card && cardRecord(card, customer),
      deliveryAddress: address && addressRecord(address, customer),
      frequency: terms.frequency[0],
      prodIdTypeId: terms.productIdentifierTypeId,
      product: productRecord(item, customer),
      productFamilyId: item.productFamily.id,
      productId: item.id,
      quantity: terms.numberOfProducts[0]?.quantity,
      sendSignupOrder: false,
      subscriptionId: terms.subscriptionId,
      subscriptionProductPricing: {
        caseProduct: item.productType === 'case',
        subscriptionProductMetadata:
          item.productType === 'case'
            ? terms.subscriptionProductMetadata
            : { id: item.id, nextBatchDate: monthOf(190) },
      },
    });
  }),
];
