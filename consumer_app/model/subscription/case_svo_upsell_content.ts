import type { SubscriptionCode } from './subscription_code';

/**
 * A letter that offers a subscription to a case club. Its texts can contain placeholders: "#firstName" (of the
 * customer), "#productName" (what they have bought), "#buyerFullName" (who selects the club's wines) and "#website" (of
 * the shop).
 */
export interface CaseSvoUpsellContent {
  readonly title: string;
  /** The path of the letter's picture. */
  readonly imageUri: string;
  readonly description: readonly string[];
  readonly bulletPoints?: readonly string[];
  readonly numberedPoints?: readonly string[];
  readonly closingText?: string;
  readonly buttonText: string;
  readonly footnote?: string;
  /** Missing if the club has no terms to load. */
  readonly subscriptionCode?: SubscriptionCode;
  /** Shown after the customer has joined the club. */
  readonly confirmationPoints?: readonly string[];
  /** The terms that customers in the USA must accept. `agreementLabel` is the text beside the checkbox. */
  readonly agreementText?: string;
  readonly agreementLabel?: string;
  /** The signature, if the letter is not from Orlo, the shop's wine director. */
  readonly signature?: string;
}
