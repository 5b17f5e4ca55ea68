import { date, int, jsonModel, list, num, record, sparseList, text } from '../../shared/json_model';
import type { Reader } from '../../shared/json_model';
import { FormatService } from '../../services/format_service';
import { Rating } from '../rating/rating';
import type { ProductList } from '../rating/rating';
import { Product } from './product';

// TypeScript can't infer the type of this parser, since competitors' products and their prices contain each other.
const competitor: Reader<CompetitorProduct> = record(() => CompetitorProduct);

class CompetitorPrice extends jsonModel({
  id: int,
  price: num,
  statusCode: text,
  effectiveDate: date,
  createDate: date,
  modifiedDate: date,
  competitorProduct: competitor,
}) {}

/** The same wine at another retailer. */
export class CompetitorProduct extends jsonModel({
  id: int,
  wineryName: text,
  wineName: text,
  vintage: text,
  retailer: text,
  retailerLocation: text,
  productImageUrl: text,
  vivinoRating: text,
  statusCode: text,
  competitorPrices: list(record(() => CompetitorPrice)),
}) {
  get isActive(): boolean {
    return this.statusCode === 'A';
  }

  get formattedSeller(): string {
    const { retailer = '', wineryName = '' } = this;
    return (
      [retailer, wineryName].find((seller) => FormatService.instance().hasContent(seller)) ?? ''
    );
  }
}

/** A product, with the customer's own rating and the prices of other retailers. */
export class ProductDetailResponse extends jsonModel({
  product: record(() => Product),
  customerRating: record(() => Rating),
  competitorProducts: sparseList(competitor),
}) {
  isOn(list: ProductList): boolean {
    return this.customerRating?.[list] ?? false;
  }
}

export class ProductListResponse extends jsonModel({
  products: sparseList(record(() => Product)),
}) {}
