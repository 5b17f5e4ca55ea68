import { address, bornOn, card, customer } from './customer.ts';
import type { SeedAddress, SeedCustomer } from './customer.ts';

const isla = 'Isla Moncrieff';

const allowedIn = (stateName: string, rules: object = {}): Partial<SeedAddress> => ({
  subscriptionEligibility: { stateName, subscriptionsAllowed: true, ...rules },
});

/** Customers without a subscription, for testing sign-ups. Each has a different taste, or hasn't taken the quiz. */
export const joiners: SeedCustomer[] = [
  // The law allows no subscriptions to Isla's default address in Shetland, and only some to her address in Orkney.
  customer(122101, 'Ms', 'Isla', 'Moncrieff', {
    birthday: bornOn(1982, 6, 4),
    sorvin: true,
    addresses: [
      address(310801, isla, 'The Lighthouse Cottages', 'Lerwick', 'Shetland', 'ZE1 0TD', {
        subscriptionEligibility: { stateName: 'Shetland', subscriptionsAllowed: false },
      }),
      address(310802, isla, '3 Harbour Brae', 'Kirkwall', 'Orkney', 'KW15 1LE', {
        ...allowedIn('Orkney', { maxBottles: 12, minFrequency: 2 }),
      }),
      address(310803, isla, '21 Ness Bank', 'Inverness', 'Highland', 'IV2 4SA', {
        ...allowedIn('Highland'),
      }),
      address(310804, isla, 'Flat 2, 40 Marchmont Road', 'Edinburgh', 'Midlothian', 'EH9 1HX'),
    ],
    cards: [card(88401, 'Visa', '5120', 52)],
  }),
  ...(
    [
      ['Nora', 'Fielding', '6 Abbey Foregate', 'Shrewsbury', 'Shropshire', 'SY2 6AE'],
      ['Clara', 'Whitcombe', '19 Castle Street', 'Hereford', 'Herefordshire', 'HR1 2NW'],
      ['Bertram', 'Cole', '2 Mill Green', 'Lavenham', 'Suffolk', 'CO10 9RE'],
      ['Yusuf', 'Demir', '58 Mare Street', 'London', 'Greater London', 'E8 3SG'],
    ] as const
  ).map(([firstName, lastName, line1, city, region, postcode], index) =>
    customer(122102 + index, null, firstName, lastName, {
      birthday: bornOn(1990 - index, 3, 9),
      addresses: [
        address(310811 + index, `${firstName} ${lastName}`, line1, city, region, postcode),
      ],
      hasNoEmptyList: firstName === 'Clara',
      cards: [card(88411 + index, 'Mastercard', String(4210 + index), 42)],
    }),
  ),
];
