import { subscriptionRefusalTexts as texts } from '../../strings/uk/subscription_refusal_texts';

/** Refusals because of local laws at the delivery address. Their texts are written for developers. */
const lawsBroken = /^(Invalid state subscription settings|New address must be in same state)/;

/**
 * Returns the text to show for a refusal. For local laws, it depends on whether the customer has changed the address.
 */
export const refusalFor = (text: string, chosen: keyof typeof texts): string =>
  lawsBroken.test(text) ? texts[chosen] : text;
