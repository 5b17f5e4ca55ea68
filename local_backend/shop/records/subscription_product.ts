import type { Item } from '../seed/item.ts';
import { nextBatchIn, offers, stelvo } from '../subscriptions/offers.ts';
import { pricingOf, withIds } from './subscription_record.ts';

/** Returns the quantities that can be reserved: bottles of a wine, or cases of a club. */
export const quantitiesOf = ({ bottlesToReserve, productType }: Item): number[] =>
  productType === 'case' ? [1] : (bottlesToReserve ?? stelvo.quantities);

/** Returns the terms for subscribing to each new vintage of a wine, or to the regular cases of a club. */
export function subscriptionProduct(item: Item, isCustomerSubscribed: boolean) {
  const club = offers.find(({ itemUrl }) => itemUrl === item.urlString);
  const offer = club ?? stelvo;
  return {
    subscriptionId: offer.id,
    subscriptionName: offer.name,
    productIdentifier: item.productFamily.id,
    productIdentifierTypeId: 1,
    bottlePrice: item.productType === 'case' ? item.bottlePrice : item.sorvinPrice,
    frequency: club ? [{ id: 2, frequency: 3 }] : withIds(offer.frequencies, 'frequency'),
    frequencyText: String(club ? (club.cases ?? 4) : 1),
    isCustomerSubscribed,
    numberOfProducts: withIds(quantitiesOf(item), 'quantity'),
    subscriptionProductMetadata:
      (club && pricingOf(club, nextBatchIn)?.subscriptionProductMetadata) ?? null,
  };
}
