import { flag, jsonModel, num, text } from '../../shared/json_model';
import { customerHtmlToText } from '../html_text';

/** The customer's own lists of products. */
export type ProductList = 'wishlist' | 'favourite';

/** A customer's opinion of a product: the rating, the review, and whether it is on their wishlist or a favourite. */
export class Rating extends jsonModel({
  urlString: text,
  /** The customer's rating in hearts: from 0.5 to 5, in steps of 0.5. 0 or `undefined` if they haven't chosen any. */
  sliderRating: num,
  /** 5 if the customer would buy the product again, else 1. */
  rating: num,
  name: text,
  comment: text,
  wishlist: flag,
  favourite: flag,
  recommended: flag,
}) {
  get formattedComment(): string {
    return customerHtmlToText(this.comment);
  }
}
