/** A customer's review of a product. */
export interface Review {
  readonly wouldBuyAgain: boolean;
  /** Hearts: any number from 0 to 5. `undefined` if the customer hasn't set them. */
  readonly sliderRating?: number | undefined;
  readonly comment: string;
}

/** Formats hearts as the back end expects them: rounded up to a half, such as "3.5" or "4.0". */
export const heartsText = (sliderRating: number | undefined): string | undefined =>
  sliderRating === undefined ? undefined : (Math.ceil(sliderRating * 2) / 2).toFixed(1);
