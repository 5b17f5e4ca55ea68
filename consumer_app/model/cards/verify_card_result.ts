/** The result of a card verification by the bank: a reference if it succeeded, or an error message for the customer. */
export interface VerifyCardResult {
  readonly reference?: string;
  readonly errorMessage?: string;
}
