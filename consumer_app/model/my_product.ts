import { FormatService } from '../services/format_service';
import { flag, int, jsonModel, num, sparseList, record, text } from '../shared/json_model';

/** A wine that the customer has bought, rated, or added to a list. */
export class MyProduct extends jsonModel({
  numberOfRatings: int,
  urlString: text,
  sliderRating: num,
  name: text,
  rating: num,
  winemakerName: text,
  winemakerUrl: text,
  id: int,
  wishlist: flag,
  favourite: flag,
  recommended: flag,
  comment: text,
  wouldBuyAgain: int,
  stockLevel: int,
  customerPrice: num,
  salePrice: num,
  sorvinPrice: num,
  listPrice: num,
  wineStyleDesc: text,
  likeThis: text,
  score: num,
}) {
  /** Returns an empty text for a wine without a price. */
  get formattedCustomerPrice(): string {
    const { customerPrice } = this;
    if (customerPrice === undefined) return '';
    return FormatService.instance().currencyFormatter.format(customerPrice);
  }
}

export class MyProductsPageResult extends jsonModel({
  ratings: sparseList(record(() => MyProduct)),
  moreToLoad: flag,
}) {}
