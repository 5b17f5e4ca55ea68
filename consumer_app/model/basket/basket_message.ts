/** The shop's messages on the basket page. Also says whether the shop has closed the checkout. */
export class BasketMessage {
  /** If set, replaces the app's own text, such as "You need 6 more bottles to checkout." */
  message?: string;
  topMessages: string[] = [];
  disableCheckout?: boolean;
}
