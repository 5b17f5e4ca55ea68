import { subscriptionRefusalTexts as texts } from '../../strings/uk/subscription_refusal_texts';

/** The laws of the state that a subscription goes to. The rest of such a text is for its developers. */
const lawsBroken = /^(Invalid state subscription settings|New address must be in same state)/;

/** What the customer reads, depending on what they have chosen. */
export const refusalFor = (text: string, chosen: keyof typeof texts): string =>
  lawsBroken.test(text) ? texts[chosen] : text;
