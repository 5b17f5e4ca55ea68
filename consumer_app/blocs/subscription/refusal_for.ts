import { subscriptionRefusalTexts as texts } from '../../strings/uk/subscription_refusal_texts';

/**
 * Matches the back end's refusals of changes that the law at the delivery address forbids. Their texts are written for
 * developers.
 */
const lawsBroken = /^(Invalid state subscription settings|New address must be in same state)/;

/**
 * Returns the text to show for a refusal. If a local law is the reason, returns a text written for customers. `chosen`
 * says what they have changed: the address or other settings.
 */
export const refusalFor = (text: string, chosen: keyof typeof texts): string =>
  lawsBroken.test(text) ? texts[chosen] : text;
