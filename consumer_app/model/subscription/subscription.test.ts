import { Address } from '../checkout/address';
import { Subscription } from './subscription';
import { SubscriptionFrequency } from './subscription_frequency';
import { SubscriptionPricePoint } from './subscription_price_point';

const offer = Subscription.fromJson({
  subscriptionFrequencies: [3, 1, 2].map((frequency) => ({ frequency })),
  subscriptionNumberOfProducts: [12, 6, 18].map((quantity) => ({ quantity })),
});

test.each([
  [undefined, [3, 1, 2], [12, 6, 18]],
  [{ minFrequency: 2 }, [3, 2], [12, 6, 18]],
  [{ minFrequency: 3, maxBottles: 6 }, [3], [6]],
])(
  'offers the allowed frequencies and quantities for an address with the rules %j',
  (subscriptionEligibility, frequencies, quantities) => {
    const address = Address.fromJson({ subscriptionEligibility });
    const found = offer.frequenciesForAddress(address);
    expect(found?.map(({ frequency }) => frequency)).toEqual(frequencies);
    expect(offer.quantitiesForAddress(address)?.map(({ quantity }) => quantity)).toEqual(
      quantities,
    );
    expect([offer.defaultFrequency(address), offer.defaultQuantity(address)]).toEqual([
      frequencies[0],
      quantities[0],
    ]);
  },
);

test.each([
  [2, 2],
  [4, 1],
  [undefined, 1],
])(
  'returns the requested frequency if it is offered, else the smallest one: requested %s, returned %i',
  (wanted, allowed) => {
    expect(offer.correctedFrequency(offer.subscriptionFrequencies, wanted)).toBe(allowed);
    expect(offer.correctedFrequency([], wanted)).toBe(wanted);
  },
);

test('selects the largest number of bottles if the requested one is not offered', () => {
  const corrected = (wanted: number) =>
    offer.correctedQuantity(offer.subscriptionNumberOfProducts, wanted);
  expect([6, 9, 24].map(corrected)).toEqual([6, 18, 18]);
});

test('formats frequencies and price ranges', () => {
  const textOf = (...values: Parameters<typeof SubscriptionFrequency.getFrequencyText>) =>
    SubscriptionFrequency.getFrequencyText(...values);
  expect([
    textOf(1),
    textOf(1, { oneMonthText: 'Monthly' }),
    textOf(6, { lowercase: true }),
  ]).toEqual(['Month', 'Monthly', '6 months']);
  const menu = SubscriptionFrequency.frequencyMenuItems(offer.subscriptionFrequencies, {
    textMapper: (months) => (months === 2 ? 'Now and then' : undefined),
  });
  expect(menu.map(({ text }) => text)).toEqual(['3 Months', 'Monthly', 'Now and then']);

  const { formattedPriceRange, formattedQuizPriceRange } = SubscriptionPricePoint.fromJson({
    description: '£7 to £10',
  });
  expect([formattedPriceRange, formattedQuizPriceRange]).toEqual([
    '£7-£10 per bottle',
    '£7 and £10',
  ]);
});
