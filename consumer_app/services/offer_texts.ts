import type { FreeBottleResponse } from '../model/free_bottle/all_free_bottle_response';
import { ProductType } from '../model/product/product_type';
import { freeBottleTexts as texts } from '../strings/uk/free_bottle_texts';
import { fill, fillCount } from '../shared/fill';
import { FormatService } from './format_service';

/** Where the sample is at present. */
export interface OfferPlace {
  readonly isInBasket: boolean;
  readonly isOutOfStock: boolean;
}

const nameOf = ({ freeBottle }: FreeBottleResponse) =>
  freeBottle?.chosenProduct?.name?.trim() ?? '';

const isCase = ({ freeBottle }: FreeBottleResponse) =>
  freeBottle?.chosenProduct?.productTypeEnum === ProductType.Case;

/** What an offer is called. The editors may have written a text of their own. */
export function primaryDescription(
  offer: FreeBottleResponse,
  { isInBasket, isOutOfStock }: OfferPlace,
): string {
  const { listPrice } = offer.freeBottle?.chosenProduct ?? {};
  const hasPrice = listPrice !== undefined;
  const bottle = hasPrice ? texts.worthBottle : texts.bottle;
  const samples = hasPrice ? texts.worthCase : texts.case;
  const describe = (end: string) =>
    fill(isCase(offer) ? samples : bottle, {
      bottleName: nameOf(offer),
      bottlePrice: hasPrice ? FormatService.instance().currencyFormatter.format(listPrice) : '',
      end: fill(end, { verb: isCase(offer) ? texts.are : texts.is }),
    });
  if (isOutOfStock) return offer.soldOutCopy ?? describe(texts.outOfStock);
  if (isInBasket) return offer.inBasketCopy ?? describe(texts.inYourBasket);
  return offer.noBasketCopy ?? describe(texts.available);
}

/** What the customer can do about it. There may be nothing to say. */
export function secondaryDescription(
  offer: FreeBottleResponse,
  { isInBasket, isOutOfStock }: OfferPlace,
  missingBottles: number,
): string | undefined {
  if (isOutOfStock) return texts.dontWorry;
  if (!isInBasket) {
    // The chosen product is one of them.
    const others = offer.alternatives.length - 1;
    if (others < 1) return undefined;
    return fillCount(texts.chooseFromOthers, others);
  }
  if (missingBottles < 1) return texts.checkOutNow;
  return fillCount(texts.pickOthers, missingBottles);
}

/** How the basket offers the sample, after a greeting. */
export function basketDescription(offer: FreeBottleResponse, isOutOfStock: boolean): string {
  const bottleName = nameOf(offer);
  if (isOutOfStock) return fill(texts.ranOut, { bottleName }) + texts.dontWorry;
  return fill(isCase(offer) ? texts.enjoySample : texts.enjoyBottle, { bottleName });
}
