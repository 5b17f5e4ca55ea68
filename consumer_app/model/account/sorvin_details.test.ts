import { scriptedBackEnd } from '../../testing/back_end';
import { SorvinDetails } from './sorvin_details';
import type { PaymentChange } from './sorvin_details';

const savings = (paymentAmount: number, collectionDay?: number) =>
  SorvinDetails.fromJson({ paymentAmount, collectionDay });

test.each<[SorvinDetails, string, lastDay: number]>([
  [savings(45, 31), '£45 31st', 31],
  [savings(30, 28), '£30 28th', 28],
  [savings(22.5), '£22.50 1st', 28],
])(
  'formats the monthly payment, and offers the days up to the 28th or to the current payment day (row %#)',
  (details, words, lastDay) => {
    scriptedBackEnd({});
    const { daysToChoose, formattedCollectionDay, formattedPaymentAmount } = details;
    expect(`${formattedPaymentAmount} ${formattedCollectionDay}`).toBe(words);
    expect(daysToChoose.at(-1)).toBe(lastDay);
  },
);

test.each<[PaymentChange, PaymentChange | undefined]>([
  [{}, undefined],
  [{ paymentAmount: 45, collectionDay: 31 }, undefined],
  // The back end refuses the 31st as a new payment day. So a request that changes only the amount must not contain the
  // day.
  [{ paymentAmount: 60, collectionDay: 31 }, { paymentAmount: 60 }],
  [{ paymentAmount: 45, collectionDay: 5 }, { collectionDay: 5 }],
])('returns only the values of %j that differ from the current payment', (choice, change) => {
  expect(savings(45, 31).changesIn(choice)).toEqual(change);
});
