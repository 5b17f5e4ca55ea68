import { scriptedBackEnd } from '../testing/back_end';
import { AbstractCard } from './abstract_card';
import { CreditCard } from './cards/credit_card';

beforeEach(() => void scriptedBackEnd({}));

test.each([
  ['Visa:************:4417', 'Visa', '4417', 'visa.png'],
  ['American Express:1007', 'American Express', '1007', 'american_express.png'],
  ['Voucher', 'Voucher', 'Voucher', 'voucher.png'],
])('parses the card description %s', (description, type, digits, picture) => {
  const card = new AbstractCard({ description });
  expect([card.cardType, card.lastDigits, card.cardImagePath.split('/').at(-1)]).toEqual([
    type,
    digits,
    picture,
  ]);
});

test('parses a saved card, and rejects values of the wrong type', () => {
  const json = {
    id: 5,
    description: 'Visa:1',
    expiryDate: Date.UTC(2027, 0, 15),
    typeCode: 'VISA',
  };
  const card = CreditCard.fromJson({ ...json, cardVerificationAttempts: 3 });
  expect([card.id, card.typeCode, card.cardVerificationAttempts]).toEqual([5, 'VISA', 0]);
  expect(card.formattedDescription).toBe('Visa:1 expires 01/27');
  expect(CreditCard.fromJson({ description: 'Visa:1' }).formattedDescription).toBe('Visa:1');
  expect(Object.keys(card.toJson()).slice(0, 4)).toEqual([
    'id',
    'description',
    'expiryDate',
    'billingAddressId',
  ]);
  expect(() => CreditCard.fromJson({ id: '5' })).toThrow('whole number');
  expect(() => CreditCard.fromJson({ cardCode: '5' })).toThrow('whole number');
});
