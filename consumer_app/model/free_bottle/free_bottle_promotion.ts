import { date, flag, int, jsonModel, num, record, sparseList, text } from '../../shared/json_model';
import { AssortmentObject } from '../content/assortment_object';
import { shopHtmlToText } from '../html_text';

class FreeBottleAvailability extends jsonModel({
  productId: int,
  canAddToCart: flag,
  lowStock: flag,
  notAvailableReason: text,
}) {}

/** The editors' texts about one product of a promotion. */
class FreeBottleInnerAssortmentObjectList extends jsonModel({
  objects: sparseList(record(() => AssortmentObject)),
}) {
  get customMinBottles(): number | undefined {
    const value = this.textOf('fbCustomMinBottles');
    return value !== undefined && /^\d+$/.test(value) ? Number(value) : undefined;
  }

  get titleInBasket(): string | undefined {
    return this.titleOf('fbTitleInBasket');
  }

  get titleNoBasket(): string | undefined {
    return this.titleOf('fbTitleNoBasket');
  }

  get titleSoldOut(): string | undefined {
    return this.titleOf('fbTitleSoldOut');
  }

  private titleOf(name: string): string | undefined {
    return shopHtmlToText(this.textOf(name)) || undefined;
  }

  private textOf(name: string): string | undefined {
    return this.objects?.findLast((setting) => setting?.name === name)?.labelText?.trim();
  }
}

class FreeBottleAssortmentInnerObject extends jsonModel({
  assortmentObjects: record(() => FreeBottleInnerAssortmentObjectList),
  urlString: text,
  availability: record(() => FreeBottleAvailability),
  new: flag,
}) {}

class FreeBottleAssortmentObject extends jsonModel({
  object: record(() => FreeBottleAssortmentInnerObject),
}) {}

class FreeBottleAssortmentObjectList extends jsonModel({
  objects: sparseList(record(() => FreeBottleAssortmentObject)),
}) {
  objectForFreeBottle(
    product: { urlString?: string } | undefined,
  ): FreeBottleAssortmentObject | undefined {
    const urlString = product?.urlString;
    if (urlString === undefined) return undefined;
    return this.objects?.find((entry) => entry?.object?.urlString === urlString);
  }
}

/** A promotion with a free bottle, and its conditions. */
export class FreeBottlePromotion extends jsonModel({
  id: int,
  title: text,
  description: text,
  promotionalPrice: num,
  minimumBottles: int,
  todoContentPath: text,
  createDate: date,
  modifiedDate: date,
  createdBy: text,
  modifiedBy: text,
  addToBasket: flag,
  canBeCombined: flag,
  allowRepeat: flag,
  systemPromo: flag,
  templatePromo: flag,
  assortmentId: int,
  assortmentObjectList: record(() => FreeBottleAssortmentObjectList),
  endDate: date,
  type: text,
}) {}
