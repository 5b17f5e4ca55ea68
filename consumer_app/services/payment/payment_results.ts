import type { CreditCard } from '../../model/cards/credit_card';
import type { VerifyCardResult } from '../../model/cards/verify_card_result';
import { parseLink } from '../../shared/link';
import { paymentTexts as texts } from '../../strings/uk/payment_texts';
import { fill } from '../../shared/fill';

const addMarker = 'tavircardadd';
const verifyMarker = 'tavircardverify';

export const isAddCardResult = (url: string): boolean => url.includes(addMarker);
export const isBankCheckResult = (url: string): boolean =>
  url.includes(addMarker) || url.includes(verifyMarker);

/** The result of the payment provider's form for a new card. */
export interface AddCardResult {
  readonly text: string;
  /**
   * `closes`: the form closes, since another attempt is not possible or not needed. `refused`: the card was not added,
   * and the form may stay open for another attempt. `bankCheckFailed`: the card has failed its 3-D Secure check.
   */
  readonly outcome: 'closes' | 'refused' | 'bankCheckFailed';
  /** The name of the analytics event. */
  readonly event?: string;
}

const refusals = [
  { marker: 'cardFailed', text: texts.notAdded, event: 'payment_card_add_failure' },
  { marker: 'cardFormError', text: texts.formError, event: 'payment_card_form_error' },
];

/** Parses the result of the form for a new card from a URL. Returns `undefined` if the URL has none. */
export function parseAddCardResult(
  url: string,
  failedBankChecks: number,
  defaultCard: CreditCard | undefined,
): AddCardResult | undefined {
  if (url.includes('cardAdded')) {
    return { text: texts.added, outcome: 'closes', event: 'payment_card_added' };
  }
  if (url.includes('cardFailed3ds')) {
    return {
      text: failedBankCheckText(failedBankChecks, defaultCard),
      outcome: 'bankCheckFailed',
      event: `payment_card_3ds_${failedBankChecks === 0 ? 'first' : 'second'}_failure`,
    };
  }
  const refusal = refusals.find(({ marker }) => url.includes(marker));
  if (refusal) {
    const text = parseLink(url)?.query.message || refusal.text;
    return { text, outcome: 'refused', event: refusal.event };
  }
  if (url.includes('cardWaiting')) {
    return { text: texts.stillProcessing, outcome: 'closes', event: 'payment_card_add_waiting' };
  }
  if (url.includes('defaultAddressError')) {
    return { text: texts.noBillingAddress, outcome: 'closes' };
  }
  return undefined;
}

/** Parses the result of the bank's 3-D Secure check from a URL. Returns `undefined` if the URL has none. */
export function parseBankCheckResult(
  url: string,
  earlierAttempts: number,
  defaultCard: CreditCard | undefined,
): VerifyCardResult | undefined {
  const reference = parseLink(url)?.query.reference;
  if (url.includes('cardVerified') && reference) return { reference };
  if (!url.includes('cardVerified') && !url.includes('cardNotVerified')) return undefined;
  return { errorMessage: failedBankCheckText(earlierAttempts, defaultCard) };
}

function failedBankCheckText(earlierFailures: number, defaultCard: CreditCard | undefined): string {
  if (earlierFailures === 0) return texts.notVerified;
  if (!defaultCard) return texts.notVerifiedAgain;
  const { typeCode = '', lastFourDigits = '' } = defaultCard;
  return texts.notVerifiedAgain + fill(texts.defaultCardInstead, { typeCode, lastFourDigits });
}
