import type { Item } from '../seed/item.ts';
import { daysFromNow } from './dates.ts';

const stelvo = { subscriptionId: 7, subscriptionName: 'Stelvo', productIdentifierTypeId: 1 };
const quantities = [6, 12, 18].map((quantity, index) => ({ id: index + 1, quantity }));
const yearly = [{ id: 1, frequency: 12 }];

/** The offer to have an item put aside, now and in future. */
export function subscriptionProduct(item: Item, isCustomerSubscribed: boolean) {
  const isCase = item.productType === 'case';
  return {
    ...stelvo,
    subscriptionName: isCase ? item.name : stelvo.subscriptionName,
    productIdentifier: item.productFamily.id,
    bottlePrice: isCase ? item.bottlePrice : item.sorvinPrice,
    frequency: isCase ? [{ id: 2, frequency: 3 }] : yearly,
    frequencyText: isCase ? '4' : '1',
    isCustomerSubscribed,
    numberOfProducts: isCase ? [{ id: 4, quantity: 1 }] : quantities,
    subscriptionProductMetadata: isCase
      ? {
          id: item.id,
          price: item.sorvinPrice.toFixed(2),
          frequency: 3,
          frequencyPeriod: 'Every 3 months',
          bottleQuantity: item.contents.reduce((sum, { quantity }) => sum + quantity, 0),
          freeBottle: true,
          freeDelivery: true,
        }
      : null,
  };
}

/** The customer's own reservation of an item. */
export function customerSubscription(item: Item, quantity: number) {
  const id = 880000 + item.productFamily.id;
  const terms = {
    id,
    subscriptionId: stelvo.subscriptionId,
    statusCode: 'Active',
    frequency: 12,
    productIdentifier: item.productFamily.id,
    productIdentifierTypeId: stelvo.productIdentifierTypeId,
    quantity,
  };
  return {
    ...terms,
    subscriptionName: stelvo.subscriptionName,
    productName: item.name,
    productIdentifierType: 'PRODUCT_FAMILY',
    skipped: false,
    nextOrderDueDate: daysFromNow(190),
    customerSubscriptionDefinedSplitTypes: [],
    subscriptionFrequencies: yearly,
    subscriptionNumberOfProducts: quantities,
    updateRequest: { ...terms, sendSignupOrder: false },
  };
}
