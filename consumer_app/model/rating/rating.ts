import { flag, jsonModel, num, text } from '../../shared/json_model';
import { writtenText } from '../readable_text';

/** The customer's own lists of products. */
export type ProductList = 'wishlist' | 'favourite';

/** What a customer thinks of a product: hearts, a review, and the lists it stands on. */
export class Rating extends jsonModel({
  urlString: text,
  /** Hearts, from 0 to 5 in steps of a half. */
  sliderRating: num,
  /** 5 when the customer would buy it again, else 1. */
  rating: num,
  name: text,
  comment: text,
  wishlist: flag,
  favourite: flag,
  recommended: flag,
}) {
  get formattedComment(): string {
    return writtenText(this.comment);
  }
}
