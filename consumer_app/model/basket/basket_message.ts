/** The shop's messages on the basket page. Also says whether the shop has closed the checkout. */
export class BasketMessage {
  /** If set, replaces the app's text that says whether the basket can be ordered. */
  message?: string;
  topMessages: string[] = [];
  disableCheckout?: boolean;
}
