import { CreditCard } from '../../model/cards/credit_card';
import { parseAddCardResult, parseBankCheckResult } from './payment_results';

const visa = CreditCard.fromJson({ id: 1, typeCode: 'VISA', lastFourDigits: '4417' });
const resultUrl = (end: string) => `https://shop.example/tavircardadd/${end}`;

const firstText = /^Sorry, we couldn’t verify this card/;
const againText = /^Thanks for trying again[^]*authenticate your card\.$/;
const defaultCardText = /continue with your default card \(VISA ending 4417\) for your/;

test.each([
  ['cardAdded', 0, 'closes', 'payment_card_added', /successfully added/],
  ['cardWaiting', 0, 'closes', 'payment_card_add_waiting', /still processing/],
  ['defaultAddressError', 0, 'closes', undefined, /no billing addresses/],
  ['cardFailed', 1, 'refused', 'payment_card_add_failure', /could not be added/],
  ['cardFailed?message=Too+old%21', 0, 'refused', 'payment_card_add_failure', /^Too old!$/],
  ['cardFormError', 0, 'refused', 'payment_card_form_error', /^An error occurred/],
  ['cardFailed3ds?message=No', 0, 'bankCheckFailed', 'payment_card_3ds_first_failure', firstText],
  ['cardFailed3ds', 1, 'bankCheckFailed', 'payment_card_3ds_second_failure', defaultCardText],
])(
  'parses the result %s of a new card after %i failed bank checks',
  (end, failures, outcome, event, text) => {
    const result = parseAddCardResult(resultUrl(end), failures, visa);
    expect(result).toMatchObject({ outcome, text: expect.stringMatching(text) });
    expect(result?.event).toBe(event);
  },
);

test('returns undefined for a URL without a result', () =>
  expect(parseAddCardResult(resultUrl('wait'), 0, visa)).toBeUndefined());

test.each([
  ['cardVerified?reference=a%2Fb', 0, { reference: 'a/b' }],
  // A successful check without a `reference` in the URL counts as failed.
  ['cardVerified', 0, { errorMessage: expect.stringMatching(firstText) }],
  ['cardNotVerified', 0, { errorMessage: expect.stringMatching(firstText) }],
  ['cardNotVerified', 2, { errorMessage: expect.stringMatching(againText) }],
  ['wait', 0, undefined],
])('parses the result %s of a bank check after %i attempts', (end, attempts, result) =>
  expect(parseBankCheckResult(resultUrl(end), attempts, undefined)).toEqual(result),
);
