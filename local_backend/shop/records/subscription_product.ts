import type { Item } from '../seed/item.ts';
import { offers, stelvo } from '../subscriptions/offers.ts';
import { idsOf, moneyText } from './subscription_record.ts';

/** The offer to have an item put aside, now and in future. */
export function subscriptionProduct(item: Item, isCustomerSubscribed: boolean) {
  const club = offers.find(({ itemUrl }) => itemUrl === item.urlString);
  const offer = club ?? stelvo;
  const isCase = item.productType === 'case';
  return {
    subscriptionId: offer.id,
    subscriptionName: offer.name,
    productIdentifier: item.productFamily.id,
    productIdentifierTypeId: 1,
    bottlePrice: isCase ? item.bottlePrice : item.sorvinPrice,
    frequency: isCase ? [{ id: 2, frequency: 3 }] : idsOf(offer.frequencies, 'frequency'),
    frequencyText: isCase ? '4' : '1',
    isCustomerSubscribed,
    numberOfProducts: isCase ? [{ id: 4, quantity: 1 }] : idsOf(offer.quantities, 'quantity'),
    subscriptionProductMetadata: isCase
      ? {
          id: item.id,
          price: moneyText(item.sorvinPrice),
          frequency: 4,
          frequencyPeriod: '3 months',
          bottleQuantity: item.contents.reduce((sum, { quantity }) => sum + quantity, 0),
          freeBottle: true,
          freeDelivery: true,
        }
      : null,
  };
}
