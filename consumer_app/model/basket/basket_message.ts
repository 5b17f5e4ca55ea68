/** The shop's messages above the basket. Also says whether the shop has closed the checkout. */
export class BasketMessage {
  /** Replaces the standard text that says whether the customer can order the basket. */
  message?: string;
  topMessages: string[] = [];
  disableCheckout?: boolean;
}
