import type { FreeBottleResponse } from '../model/free_bottle/all_free_bottle_response';
import { ProductType } from '../model/product/product_type';
import { freeBottleTexts as texts } from '../strings/uk/free_bottle_texts';
import { fill, fillCount } from '../shared/fill';
import { FormatService } from './format_service';

export interface OfferAvailability {
  readonly isInBasket: boolean;
  readonly isOutOfStock: boolean;
}

const nameOf = ({ freeBottle }: FreeBottleResponse) =>
  freeBottle?.chosenProduct?.name?.trim() ?? '';

const isCase = ({ freeBottle }: FreeBottleResponse) =>
  freeBottle?.chosenProduct?.productTypeEnum === ProductType.Case;

/**
 * Returns the heading of a sample's promotion, such as "Free bottle of Rioja worth £9.99 is available". If the editors
 * have written their own heading, returns that.
 */
export function primaryDescription(
  offer: FreeBottleResponse,
  { isInBasket, isOutOfStock }: OfferAvailability,
): string {
  const { listPrice } = offer.freeBottle?.chosenProduct ?? {};
  const hasPrice = listPrice !== undefined;
  const bottleText = hasPrice ? texts.worthBottle : texts.bottle;
  const caseText = hasPrice ? texts.worthCase : texts.case;
  const describe = (end: string) =>
    fill(isCase(offer) ? caseText : bottleText, {
      bottleName: nameOf(offer),
      bottlePrice: hasPrice ? FormatService.instance().currencyFormatter.format(listPrice) : '',
      end: fill(end, { verb: isCase(offer) ? texts.are : texts.is }),
    });
  if (isOutOfStock) return offer.soldOutCopy ?? describe(texts.outOfStock);
  if (isInBasket) return offer.inBasketCopy ?? describe(texts.inYourBasket);
  return offer.noBasketCopy ?? describe(texts.available);
}

/** Returns the text below the heading, which suggests what to do next. `undefined` if there is nothing to suggest. */
export function secondaryDescription(
  offer: FreeBottleResponse,
  { isInBasket, isOutOfStock }: OfferAvailability,
  missingBottles: number,
): string | undefined {
  if (isOutOfStock) return texts.dontWorry;
  if (!isInBasket) {
    // Don't count the chosen product, which is one of the alternatives.
    const others = offer.alternatives.length - 1;
    if (others < 1) return undefined;
    return fillCount(texts.chooseFromOthers, others);
  }
  if (missingBottles < 1) return texts.checkOutNow;
  return fillCount(texts.pickOthers, missingBottles);
}

/** Returns the basket's text about the sample. It begins in lower case, because a greeting precedes it. */
export function basketDescription(offer: FreeBottleResponse, isOutOfStock: boolean): string {
  const bottleName = nameOf(offer);
  if (isOutOfStock) return fill(texts.ranOut, { bottleName }) + texts.dontWorry;
  return fill(isCase(offer) ? texts.enjoySample : texts.enjoyBottle, { bottleName });
}
