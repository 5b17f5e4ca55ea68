import { FormatService } from '../../services/format_service';
import { date, flag, int, jsonModel, list, num, record, text } from '../../shared/json_model';
import { abstractProduct, sharedKeys } from './abstract_product';
import { Product } from './product';

export enum CaseContentTypeEnum {
  Beer = 'CaseContentTypeEnum.Beer',
  Other = 'CaseContentTypeEnum.Other',
}

/**
 * The type of a case that can be reserved. The twelve-bottle Brasko case has its own list of frequent questions, and
 * all other cases share one. The back end calls reservations Stelvo, or SVO.
 */
export enum CaseSvoType {
  TwelveBottleBrasko = 'CaseSvoType.TwelveBottleBrasko',
  Other = 'CaseSvoType.Other',
}

/** One line of a case: a product and its quantity. */
export class CaseContent extends jsonModel({
  product: record(() => Product),
  quantity: int,
  type: text,
  sorvinPrices: flag,
  promotionalPrice: num,
}) {
  get typeEnum(): CaseContentTypeEnum {
    return this.type?.toLowerCase() === 'beer'
      ? CaseContentTypeEnum.Beer
      : CaseContentTypeEnum.Other;
  }
}

const { name, ...keysBeforeName } = sharedKeys;

export class PreorderProduct extends abstractProduct({
  ...keysBeforeName,
  name,
  expectedDate: date,
  latestExpectedDate: date,
  price: num,
  productId: int,
  productUrl: text,
  preOrderProduct: flag,
  statusCode: text,
}) {}

/** Several bottles that are sold as one item. */
export class Case extends abstractProduct({
  ...sharedKeys,
  bottlePrice: num,
  caseSize: text,
  caseType: text,
  discounted: flag,
  expectedDate: date,
  freeDelivery: flag,
  preOrder: flag,
  preOrderPrice: num,
  preOrderProduct: record(() => PreorderProduct),
  voucherEligible: flag,
  singlePrice: flag,
  wineStyles: text,
  winemakerName: text,
  winemakerUrl: text,
  numberOfRatings: int,
  wouldBuyAgain: int,
  caseContents: list(record(() => CaseContent)),
}) {
  get formattedNoDecimalPreorderPrice(): string {
    if (this.preOrderPrice === undefined) return '';
    return FormatService.instance().noDecimalCurrencyFormatter.format(this.preOrderPrice);
  }
}
