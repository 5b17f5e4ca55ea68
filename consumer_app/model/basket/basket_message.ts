/** The editors' messages above the basket, and whether they have closed the checkout. */
export class BasketMessage {
  /** Replaces the standard text that says whether the basket is ready for checkout. */
  message?: string;
  topMessages: string[] = [];
  disableCheckout?: boolean;
}
