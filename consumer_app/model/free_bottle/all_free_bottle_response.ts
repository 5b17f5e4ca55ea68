import { date, int, jsonModel, record, sparseList, text } from '../../shared/json_model';
import { definedItems } from '../../shared/defined_items';
import { Product } from '../product/product';
import { FreeBottlePromotion } from './free_bottle_promotion';

/** The status of an offer that the customer can still accept. */
const openStatus = 'A';

export class FreeBottle extends jsonModel({
  id: int,
  createDate: date,
  status: text,
  chosenProductId: int,
  customerId: int,
  defaultProductId: int,
  freeBottlePromotion: record(() => FreeBottlePromotion),
  chosenProduct: record(() => Product),
  defaultProduct: record(() => Product),
}) {}

/** An offer of a free sample, and the products from which the customer can choose it. */
export class FreeBottleResponse extends jsonModel({
  alternateProducts: sparseList(record(() => Product)),
  freeBottle: record(() => FreeBottle),
}) {
  get isOpen(): boolean {
    return this.freeBottle?.status === openStatus;
  }

  get alternatives(): Product[] {
    return definedItems(this.alternateProducts);
  }

  get inBasketCopy(): string | undefined {
    return this.settings?.titleInBasket;
  }

  get noBasketCopy(): string | undefined {
    return this.settings?.titleNoBasket;
  }

  get soldOutCopy(): string | undefined {
    return this.settings?.titleSoldOut;
  }

  get totalBottlesToCheckout(): number | undefined {
    return this.settings?.customMinBottles;
  }

  private get settings() {
    const { chosenProduct, freeBottlePromotion } = this.freeBottle ?? {};
    const list = freeBottlePromotion?.assortmentObjectList;
    return list?.objectForFreeBottle(chosenProduct)?.object?.assortmentObjects;
  }
}

export class AllFreeBottleResponse extends jsonModel({
  data: sparseList(record(() => FreeBottleResponse)),
}) {
  get filteredData(): FreeBottleResponse[] {
    return definedItems(this.data);
  }
}
