/** The shop's messages to all customers in the basket. */
export class BasketMessage {
  /** Replaces the sentence that says whether the basket is ready for checkout. */
  message?: string;
  topMessages: string[] = [];
  disableCheckout?: boolean;
}
