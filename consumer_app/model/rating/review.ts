/** What a customer says of a product. */
export interface Review {
  readonly wouldBuyAgain: boolean;
  /** Hearts, anywhere from 0 to 5. None when the customer has not touched them. */
  readonly sliderRating?: number | undefined;
  readonly comment: string;
}

/** The back end knows halves only, and writes them like "3.5" and "4.0". */
export const heartsText = (sliderRating: number | undefined): string | undefined =>
  sliderRating === undefined ? undefined : (Math.ceil(sliderRating * 2) / 2).toFixed(1);
