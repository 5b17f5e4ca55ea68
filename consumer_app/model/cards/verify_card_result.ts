/** How the bank's check of a card ended: with a reference, or with what to tell the customer. */
export interface VerifyCardResult {
  readonly reference?: string;
  readonly errorMessage?: string;
}
