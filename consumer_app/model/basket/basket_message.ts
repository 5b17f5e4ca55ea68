/** What the retailer tells everyone who looks into the basket. */
export class BasketMessage {
  /** Takes the place of the sentence that says whether the basket is ready. */
  message?: string;
  topMessages: string[] = [];
  disableCheckout?: boolean;
}
