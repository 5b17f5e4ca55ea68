import type { SubscriptionCode } from './subscription_code';

/**
 * The letter that proposes a case club. It speaks of "#firstName", the customer, "#productName", what they have
 * bought, "#buyerFullName", whose wines the club sends, and "#website", the retailer's.
 */
export interface CaseSvoUpsellContent {
  readonly title: string;
  /** The path of its picture. */
  readonly imageUri: string;
  readonly description: readonly string[];
  readonly bulletPoints?: readonly string[];
  readonly numberedPoints?: readonly string[];
  readonly closingText?: string;
  readonly buttonText: string;
  readonly footnote?: string;
  /** Without one there are no terms to load. */
  readonly subscriptionCode?: SubscriptionCode;
  /** What members read after they have joined. */
  readonly confirmationPoints?: readonly string[];
  /** What customers in the USA agree to, and the words beside the box that they tick. */
  readonly agreementText?: string;
  readonly agreementLabel?: string;
  /** For whoever is not Orlo. */
  readonly signature?: string;
}
