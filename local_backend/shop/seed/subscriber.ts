import { address, bornOn, card, customer } from './customer.ts';

const hamish = 'Hamish Rennie';

const orkney = { stateName: 'Orkney', subscriptionsAllowed: true, maxBottles: 12, minFrequency: 2 };

/**
 * A customer with three subscriptions, which share an address and a card. The rules for subscriptions differ between
 * his addresses.
 */
export const subscriber = customer(122201, 'Captain', 'Hamish', 'Rennie', {
  birthday: bornOn(1975, 1, 25),
  sorvin: true,
  addresses: [
    address(310901, hamish, '9 Victoria Street', 'Stromness', 'Orkney', 'KW16 3AA', {
      subscriptionEligibility: orkney,
    }),
    address(310902, hamish, 'Brough Farm', 'Kirkwall', 'Orkney', 'KW15 1SA', {
      subscriptionEligibility: orkney,
    }),
    address(310903, hamish, '4 Commercial Road', 'Lerwick', 'Shetland', 'ZE1 0LX', {
      subscriptionEligibility: { stateName: 'Shetland', subscriptionsAllowed: false },
    }),
    address(310904, hamish, '17 Bank Row', 'Wick', 'Highland', 'KW1 5EY', {
      subscriptionEligibility: { stateName: 'Highland', subscriptionsAllowed: true },
    }),
  ],
  cards: [card(88501, 'Visa', '6021', 28), card(88502, 'Mastercard', '7340', 40)],
});
