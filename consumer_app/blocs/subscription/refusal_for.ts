import { subscriptionRefusalTexts as texts } from '../../strings/uk/subscription_refusal_texts';

/** Matches the back end's error texts for changes that local laws forbid. Customers wouldn't understand these texts. */
const legalRefusal = /^(Invalid state subscription settings|New address must be in same state)/;

/**
 * Returns the error text to show for a refused change. Replaces the back end's text if a local law forbids the change.
 * The replacement depends on what the customer has `changed`: the address or other settings.
 */
export const refusalFor = (text: string, changed: keyof typeof texts): string =>
  legalRefusal.test(text) ? texts[changed] : text;
