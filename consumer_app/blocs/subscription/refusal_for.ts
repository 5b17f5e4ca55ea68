import { subscriptionRefusalTexts as texts } from '../../strings/uk/subscription_refusal_texts';

/**
 * Matches the error texts of the back end about changes that the law at the delivery address forbids. These texts are
 * written for developers.
 */
const legalRefusal = /^(Invalid state subscription settings|New address must be in same state)/;

/**
 * Returns the error text to show for a refused change. Replaces the back end's text if a local law forbids the change.
 * The replacement depends on what the customer has `changed`: the address or other settings.
 */
export const refusalFor = (text: string, changed: keyof typeof texts): string =>
  legalRefusal.test(text) ? texts[changed] : text;
