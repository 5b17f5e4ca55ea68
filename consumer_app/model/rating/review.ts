export interface Review {
  readonly wouldBuyAgain: boolean;
  /** The number of hearts: any number from 0.5 to 5. `undefined` if the customer hasn't chosen any. */
  readonly sliderRating?: number | undefined;
  readonly comment: string;
}

/** Formats a number of hearts for the back end: rounded up to the next half, such as "3.5" or "4.0". */
export const heartsText = (sliderRating: number | undefined): string | undefined =>
  sliderRating === undefined ? undefined : (Math.ceil(sliderRating * 2) / 2).toFixed(1);
