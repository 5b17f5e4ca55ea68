/**
 * The result of a card verification by the bank. Has a reference if it succeeded, else an error message for the
 * customer.
 */
export interface VerifyCardResult {
  readonly reference?: string;
  readonly errorMessage?: string;
}
