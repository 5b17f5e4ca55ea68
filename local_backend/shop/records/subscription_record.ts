import type { CustomerState } from '../customer_state.ts';
import type { Item } from '../seed/item.ts';
import type { CustomerSubscription } from '../subscriptions/customer_subscription.ts';
import { nextBatchIn } from '../subscriptions/offers.ts';
import type { Offer } from '../subscriptions/offers.ts';
import { daysFromNow, monthOf } from './dates.ts';

/** The back end sends this number of months if the interval is only given as a text, such as "quarter". */
const frequencyAsText = -99;

export const moneyText = (amount: number): string => `£${amount.toFixed(2)}`;

export const withIds = <Name extends string>(values: readonly number[], name: Name) =>
  values.map((value, index) => ({ id: index + 1, [name]: value }) as Record<Name | 'id', number>);

export const splitTypesOf = ({ id, kinds = [] }: Offer) =>
  kinds.map((description, index) => ({
    id: id * 100 + index,
    code: description.toUpperCase().replaceAll(/[^A-Z]+/g, '_'),
    description,
    editable: true,
  }));

/**
 * The options from which customers can choose when they sign up or change their subscription: intervals, quantities,
 * prices and kinds of wine.
 */
const choicesOf = (offer: Offer) => ({
  subscriptionFrequencies: withIds(offer.frequencies, 'frequency'),
  subscriptionNumberOfProducts: withIds(offer.quantities, 'quantity'),
  pricePoints: offer.pricePoints ?? [],
  definedSplitTypes: splitTypesOf(offer),
});

export function pricingOf(offer: Offer, dueIn: number) {
  if (offer.period === undefined || offer.hasNoTerms) return null;
  const { cases = 4, hasNoExtras = false, id, period, price, quantities } = offer;
  return {
    caseProduct: price !== undefined,
    subscriptionProductMetadata: {
      id,
      price: price === undefined ? null : moneyText(price),
      nextBatchDate: monthOf(dueIn),
      successiveBatchDate: monthOf(dueIn + 91),
      frequency: cases,
      frequencyPeriod: period,
      bottleQuantity: quantities[0],
      freeBottle: !hasNoExtras,
      freeDelivery: !hasNoExtras,
    },
  };
}

export function offerRecord(offer: Offer, { subscriptions }: CustomerState) {
  const pricing = pricingOf(offer, nextBatchIn);
  return {
    id: offer.id,
    ...choicesOf(offer),
    isCustomerSubscribed: subscriptions.some(
      (subscription) => subscription.offer.id === offer.id && !subscription.isCancelled,
    ),
    subscriptionProductPricing: pricing ? [pricing] : [],
    subscriptionAttributes: {
      id: offer.id,
      allowSkip: true,
      allowPostpone: offer.allowPostpone,
      allowProductSwap: offer.allowProductSwap,
      allowShowNextCase: true,
      allowDefinedSplitType: offer.kinds !== undefined,
      freeDelivery: true,
      singleCustomerSubscription: offer.kinds !== undefined,
      sorvinOnly: offer.sorvinOnly ?? false,
    },
  };
}

export const statusOf = ({ isCancelled }: CustomerSubscription) =>
  isCancelled ? 'Cancelled' : 'Active';

/**
 * Returns a customer's subscription, with only the name and the family id of its item. The item's whole record would in
 * turn contain the subscription.
 */
export function subscriptionRecord(subscription: CustomerSubscription, item: Item | undefined) {
  const { offer, split = {} } = subscription;
  const terms = {
    id: subscription.id,
    subscriptionId: offer.id,
    statusCode: statusOf(subscription),
    frequency: subscription.frequency ?? frequencyAsText,
    billAddressId: subscription.billAddressId ?? subscription.shipAddressId,
    shipAddressId: subscription.shipAddressId,
    creditCardId: subscription.creditCardId,
    productIdentifier: item?.productFamily.id ?? offer.productFamilyId,
    productIdentifierTypeId: 1,
    quantity: subscription.quantity,
    pricePointId: subscription.pricePointId ?? null,
  };
  const splitTypes = splitTypesOf(offer).filter(({ description }) => split[description]);
  // While a case is skipped, the app gets the date of the following case. `dueIn` stays unchanged, so that the customer
  // can undo the skip.
  const nextOrderDueDate = daysFromNow(
    subscription.dueIn + (subscription.isSkipped ? (subscription.frequency ?? 0) * 30 : 0),
  );
  return {
    ...terms,
    ...choicesOf(offer),
    subscriptionName: offer.name,
    productName: item?.name,
    productIdentifierType: 'PRODUCT_FAMILY',
    skipped: subscription.isSkipped ?? false,
    freeDelivery: true,
    setPrice: subscription.setPrice ?? null,
    // Subscriptions with a `period`, such as "quarter", have no exact date. The app shows the month in
    // `subscriptionProductPricing` instead.
    nextOrderDueDate: offer.period === undefined ? nextOrderDueDate : null,
    customerSubscriptionDefinedSplitTypes: splitTypes.map((definedSplitType, index) => ({
      id: subscription.id * 10 + index,
      quantity: split[definedSplitType.description],
      definedSplitType,
    })),
    subscriptionProductPricing: pricingOf(offer, subscription.dueIn),
    updateRequest: {
      ...terms,
      nextOrderDueDate,
      customerSubscriptionDefinedSplitTypes: splitTypes.map(({ id, description }, index) => ({
        id: subscription.id * 10 + index,
        definedSplitTypeId: id,
        quantity: split[description],
      })),
      sendSignupOrder: false,
    },
  };
}
