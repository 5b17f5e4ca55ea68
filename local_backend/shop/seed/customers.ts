import { buyers } from './buyers.ts';
import { address, bornOn, card, customer, sharedPassword } from './customer.ts';
import type { SeedCustomer } from './customer.ts';
import { fans } from './fans.ts';
import { joiners } from './joiners.ts';
import { subscriber } from './subscriber.ts';

/** Tests with the local back end sign in as this customer by default. `npm start` prints her email and password. */
export const demoCustomer = { email: 'emma.harding@example.com', password: sharedPassword };

export const seedCustomers: SeedCustomer[] = [
  customer(104217, 'Ms', 'Emma', 'Harding', {
    facebookToken: 'facebook-emma-harding',
    contactMobile: '07700 900142',
    birthday: bornOn(1984, 5, 17),
    sorvin: true,
    addresses: [
      address(310551, 'Emma Harding', '14 Larkfield Buildings', 'Bath', 'Somerset', 'BA2 6BZ', {
        deliveryInstructionId: 3,
      }),
      address(310552, 'Emma Harding', '3rd Floor, 62 Cooper’s Wharf', 'Bristol', 'Avon', 'BS1 4JZ'),
    ],
    cards: [card(88120, 'Visa', '4417', 32)],
    accountBalance: 42.5,
    voucherBalance: 10,
    hasOrdered: true,
  }),
  // A new customer, without addresses and cards. His bank must verify the card before each order.
  customer(118903, 'Mr', 'Daniel', 'Okafor', { needsCardCheck: true }),
  // Has no phone number. The app can't restore a session without one, so it opens the login page at every launch.
  customer(97344, 'Mrs', 'Margaret', 'Pell', {
    contactNumber: null,
    birthday: bornOn(1951, 11, 2),
    sorvin: true,
    addresses: [
      address(310610, 'Mrs M Pell', '8 Saltmarsh Lane', 'Southwold', 'Suffolk', 'IP18 6JR'),
    ],
    accountBalance: 125,
    hasOrdered: true,
    // The 31st was chosen when customers could still choose every day of the month.
    monthlyPayment: { paymentAmount: 45, collectionDay: 31 },
  }),
  customer(101558, 'Dr', 'Priya', 'Nair', {
    birthday: bornOn(1979, 2, 8),
    addresses: [
      address(310633, 'Dr Priya Nair', '27 Kelvinbrae Road', 'Glasgow', 'Lanarkshire', 'G12 9UZ'),
    ],
    hasOrdered: true,
  }),
  // From an old import that stored a missing name as the word "null".
  customer(66002, null, 'null', 'null', {
    urlString: 'customer-66002',
    emailAddress: 'import66002@example.com',
    defaultStateCode: null,
  }),
  customer(100031, 'Mr', 'Oliver', 'Brandt', {
    staffType: 'Customer Services',
    status: 'dovrel',
    birthday: bornOn(1990, 7, 23),
    sorvin: true,
  }),
  customer(100412, 'Mr', 'Tom', 'Ashdown', {
    status: 'Winemaker',
    birthday: bornOn(1972, 4, 11),
  }),
  customer(100007, null, 'Orlo', 'Brightwell', {
    staffType: 'Wine Director',
    status: 'dovrel',
    sorvin: true,
  }),
  ...buyers,
  ...joiners,
  subscriber,
  ...fans.map(({ firstName, lastName, status }, index) =>
    customer(140_001 + index, null, firstName, lastName, { status }),
  ),
];
