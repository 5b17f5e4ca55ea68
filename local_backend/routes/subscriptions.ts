import { ok, refused } from '../server/reply.ts';
import { route } from '../server/route.ts';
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
import { winePlanRecord } from '../shop/records/wine_plan_record.ts';
import { offers } from '../shop/subscriptions/offers.ts';

export const subscriptionRoutes = [
  route('GET', 'account/subscriptions', ({ customer, shop }) =>
    ok({
      allAddresses: customer.addresses.map((each) => addressRecord(each, customer)),
      cancellationReasons,
      creditCards: customer.cards.map((each) => cardRecord(each, customer)),
      customerSubscriptionList: customer.subscriptions.map((held) =>
        fullSubscriptionRecord(held, customer, shop.catalogue),
      ),
    }),
  ),

  route('GET', 'v2/account/subscriptions/{id}/wines', ({ call, customer, params, shop }) => {
    const held = customer.subscriptions.find(({ id }) => String(id) === params.id);
    return held
      ? ok(nextCaseRecord(held, customer, shop.catalogue, `http://${String(call.headers.host)}`))
      : refused(404, 'There is no such subscription.');
  }),

  route('GET', 'subscriptions/{code}/code', ({ customer, params }) => {
    const offer = offers.find(({ code }) => code === params.code);
    return offer
      ? ok({ subscription: offerRecord(offer, customer) })
      : refused(404, 'There is no such subscription.');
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
        subscriptionProductMetadata: terms.subscriptionProductMetadata ?? {
          id: item.id,
          nextBatchDate: monthOf(190),
        },
      },
    });
  }),

  route('GET', 'v1/customer/wineplan/model', ({ customer }) =>
    ok(customer.winePlan ? winePlanRecord(customer.winePlan) : {}),
  ),
];
