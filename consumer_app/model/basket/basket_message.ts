/** Messages that the basket shows to all customers. */
export class BasketMessage {
  /** Replaces the standard text that says whether the basket is ready for checkout. */
  message?: string;
  topMessages: string[] = [];
  disableCheckout?: boolean;
}
