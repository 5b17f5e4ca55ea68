import type { SubscriptionCode } from './subscription_code';

/**
 * A letter that offers a subscription to a case club. Some of its texts can contain placeholders, such as "#firstName"
 * for the customer. "#buyerFullName" is the person who selects the club's wines.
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
  /** The club's subscription. If set, customers who already have this subscription don't get the letter. */
  readonly subscriptionCode?: SubscriptionCode;
  /** Bullet points about the next steps. The order confirmation shows them if the customer has joined the club. */
  readonly confirmationPoints?: readonly string[];
  /** The terms that customers in the USA must accept. `agreementLabel` is the text beside the checkbox. */
  readonly agreementText?: string;
  readonly agreementLabel?: string;
  /** The signature. If it is missing, the letter ends with that of Orlo, the shop's wine director. */
  readonly signature?: string;
}
