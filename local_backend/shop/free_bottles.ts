import type { Catalogue } from './catalogue.ts';
import type { CustomerState } from './customer_state.ts';
import { productRecord } from './records/product_record.ts';
import type { FreeBottleOffer } from './seed/free_bottles.ts';
import type { Item } from './seed/item.ts';

/** Adds a free sample to the basket, instead of any other sample from the same offer. */
export function chooseSample({ basket }: CustomerState, offer: FreeBottleOffer, item: Item): void {
  offer.chosen = item.urlString;
  const line = basket.lines.find(({ freeBottleId }) => freeBottleId === offer.id);
  if (line) line.productId = item.id;
  else basket.put(item, 1, offer.id);
  basket.expired = basket.expired.filter(({ freeBottleId }) => freeBottleId !== offer.id);
}

/**
 * Marks the free samples in the basket as taken, so that they aren't offered again. Call when an order is placed,
 * before the basket is emptied.
 */
export function endTakenOffers({ basket, freeBottles }: CustomerState): void {
  for (const offer of freeBottles) {
    if (basket.lines.some(({ freeBottleId }) => freeBottleId === offer.id)) offer.status = 'U';
  }
}

/** True if the customer can choose this item as their sample. */
export const isOffered = ({ alternates, chosen }: FreeBottleOffer, { urlString }: Item): boolean =>
  urlString === chosen || alternates.includes(urlString);

export function offerRecord(offer: FreeBottleOffer, customer: CustomerState, catalogue: Catalogue) {
  const productAt = (url: string) => {
    const item = catalogue.byUrl(url);
    return item && productRecord(item, customer);
  };
  const chosen = catalogue.byUrl(offer.chosen);
  return {
    alternateProducts: offer.alternates.map(productAt),
    freeBottle: {
      id: offer.id,
      status: offer.status,
      createDate: Date.UTC(2026, 10, 2, 9),
      customerId: customer.details.id,
      chosenProductId: chosen?.id,
      chosenProduct: productAt(offer.chosen),
      defaultProductId: catalogue.byUrl(offer.byDefault)?.id,
      defaultProduct: productAt(offer.byDefault),
      freeBottlePromotion: promotionOf(offer, chosen),
    },
  };
}

function promotionOf({ id, minimumBottles, settings = {} }: FreeBottleOffer, chosen?: Item) {
  const objects = Object.entries(settings).map(([name, labelText], index) => ({
    id: index + 1,
    name,
    labelText,
    objectType: 's',
  }));
  return {
    id: id * 10,
    title: 'A bottle on us',
    description: 'One free bottle with your next case',
    type: 'FREE_BOTTLE',
    promotionalPrice: 0,
    minimumBottles,
    allowRepeat: true,
    assortmentObjectList: {
      objects: [{ object: { urlString: chosen?.urlString, assortmentObjects: { objects } } }],
    },
  };
}
