import { subscriptionRefusalTexts as texts } from '../../strings/uk/subscription_refusal_texts';

/** Matches refusals because of local laws at the delivery address. The back end words these for developers. */
const lawsBroken = /^(Invalid state subscription settings|New address must be in same state)/;

/**
 * Returns the text to show for a refusal. Replaces a refusal about local laws by a text for customers: `chosen` says
 * whether they have changed the address or other settings.
 */
export const refusalFor = (text: string, chosen: keyof typeof texts): string =>
  lawsBroken.test(text) ? texts[chosen] : text;
