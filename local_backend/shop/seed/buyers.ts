import { address, bornOn, card, customer } from './customer.ts';
import type { SeedCustomer } from './customer.ts';

const hannah = 'Hannah Birch';
const ravi = 'Ravi Chandrasekaran';

/** Customers who each see something different at the checkout. */
export const buyers: SeedCustomer[] = [
  // Must enter her date of birth, and has a card that her bank declines.
  customer(120377, 'Miss', 'Hannah', 'Birch', {
    addresses: [
      address(310701, hannah, '5 Tanner’s Yard', 'Norwich', 'Norfolk', 'NR3 1QJ'),
      address(310702, hannah, 'The Old Dairy, Mill Lane', 'Holt', 'Norfolk', 'NR25 6XX', {
        deliveryInstructionId: 2,
        deliveryInstructionText: 'Please mind the geese.',
      }),
    ],
    cards: [
      card(88301, 'Mastercard', '0119', 37, { isDeclined: true }),
      card(88302, 'Visa Debit', '7702', 22),
      card(88303, 'Visa', '3350', -31, { hasNoDigits: true }),
    ],
  }),
  // Has many addresses, one of them a pick-up store.
  customer(99120, 'Mr', 'Ravi', 'Chandrasekaran', {
    birthday: bornOn(1968, 9, 30),
    sorvin: true,
    addresses: [
      address(
        310711,
        ravi,
        'Apartment 1204, Sir Bartholomew Featherstonehaugh House',
        'Newcastle upon Tyne',
        'Tyne and Wear',
        'NE1 7RU',
        { company: 'Chandrasekaran & Wolstenholme Architects', line2: '117–121 Grainger Street' },
      ),
      address(310712, ravi, '2 Shore Cottages', 'Ullapool', 'Highland', 'IV26 2UR'),
      address(
        310713,
        ravi,
        'Corner Post, 41 High Bridge',
        'Newcastle',
        'Tyne and Wear',
        'NE1 6BX',
        {
          holdLocationCarrier: 'ParcelNook',
        },
      ),
      ...[
        ['Anjali Chandrasekaran', '9 Beacon Rise', 'Hexham', 'Northumberland', 'NE46 2BG'],
        ['Marcus Wolstenholme', '30 Dene Terrace', 'Durham', 'County Durham', 'DH1 4AB'],
        ['Freya Lindqvist', 'Flat 3, 8 Harbour Parade', 'Whitby', 'North Yorkshire', 'YO21 3PU'],
        ['Dev Chandrasekaran', '77 Maple Avenue', 'Leeds', 'West Yorkshire', 'LS8 1QQ'],
        ['Joan Armitage', 'Rose Cottage', 'Staithes', 'North Yorkshire', 'TS13 5BH'],
        ['Peter Achebe', '150 Longsands Road', 'Tynemouth', 'Tyne and Wear', 'NE30 4JD'],
        ['Noor Rahman', '12 Castle Wynd', 'Edinburgh', 'Midlothian', 'EH1 2NG'],
      ].map(([addressee = '', line1 = '', city = '', region = '', postcode = ''], index) =>
        address(310714 + index, addressee, line1, city, region, postcode),
      ),
    ],
    // His sister's address. Bills go to the first address, which is his office.
    shippingTo: 310714,
    cards: [card(88311, 'Visa', '9021', 48), card(88312, 'American Express', '1007', 31)],
    hasOrdered: true,
    wantedMessages: ['SAMPLES', 'EVENTS', 'MAKERS'],
  }),
  customer(121044, 'Ms', 'Grace', 'Holloway', {
    birthday: bornOn(1995, 12, 1),
    addresses: [
      address(310731, 'Grace Holloway', '18 Quay Street', 'Cardiff', 'Glamorgan', 'CF10 1EA'),
    ],
    cards: [card(88321, 'Visa', '6648', 27), card(88322, 'Mastercard', '8109', 38)],
    needsCardCheck: true,
  }),
  customer(118555, 'Mr', 'Samuel', 'Whitlock', {
    birthday: bornOn(1987, 3, 19),
    addresses: [address(310741, 'Samuel Whitlock', '4 Fuller’s Row', 'Exeter', 'Devon', 'EX1 1QT')],
    cards: [card(88331, 'Visa', '2204', 45)],
    needsOrderReview: true,
    wantedMessages: ['SAMPLES', 'OFFERS', 'SALES', 'EVENTS', 'MAKERS'],
  }),
];
