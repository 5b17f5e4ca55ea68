export interface CustomerDetails {
  id: number;
  title: string | null;
  urlString: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  contactNumber: string | null;
  contactMobile: string | null;
  staffType: string | null;
  status: string;
  hashedId: string;
  defaultStateCode: string | null;
  sorvin: boolean;
  didAuthViaFacebook: boolean;
  birthday: number | null;
}

export interface SeedCustomer {
  details: CustomerDetails;
  password: string;
  /** With which Facebook vouches for this customer. */
  facebookToken?: string;
  addresses: SeedAddress[];
  /** The default address for deliveries, if it is not the first. */
  shippingTo?: number;
  cards: SeedCard[];
  accountBalance: number;
  voucherBalance: number;
  hasOrdered: boolean;
  /** What a member saves each month, where it is not the usual sum. */
  monthlyPayment?: { paymentAmount: number; collectionDay: number };
  /** The bank has to check the card before each order. */
  needsCardCheck?: boolean;
  /** Orders wait until the shop has checked them, and charge the card only then. */
  isOnlyReserved?: boolean;
  /** Gets a server's error in place of an empty list of subscriptions, as some back ends answer. */
  hasNoEmptyList?: boolean;
  /** The kinds of message that the customer wants, such as "OFFERS". */
  wantedMessages?: string[];
}

export interface SeedAddress {
  id: number;
  addressee: string;
  company?: string;
  line1: string;
  line2: string;
  city: string;
  region: string;
  postcode: string;
  country: string;
  /** Where the driver leaves an order if nobody says otherwise. */
  deliveryInstructionId?: number;
  deliveryInstructionText?: string;
  /** Set for a store that keeps orders until the customer comes. */
  holdLocationCarrier?: string;
  /** What cannot be delivered there regularly. */
  subscriptionEligibility?: SubscriptionEligibility;
}

export interface SubscriptionEligibility {
  stateName: string;
  subscriptionsAllowed: boolean;
  /** Months between two cases. */
  minFrequency?: number;
  maxBottles?: number;
}

export interface SeedCard {
  id: number;
  description: string;
  typeCode: string;
  expiryDate: number;
  billingAddressId?: number;
  isVerified?: boolean;
  /** Some old ones came without. */
  hasNoDigits?: boolean;
  /** The bank refuses every payment. */
  isDeclined?: boolean;
}

/** Every customer's, unless a test changes it. */
export const sharedPassword = 'Vineyard7!';

type Extras = Partial<Omit<SeedCustomer, 'details'>> & Partial<CustomerDetails>;

export function customer(
  id: number,
  title: string | null,
  firstName: string,
  lastName: string,
  extras: Extras,
): SeedCustomer {
  const {
    password = sharedPassword,
    facebookToken,
    addresses = [],
    shippingTo,
    cards = [],
    accountBalance = 0,
    voucherBalance = 0,
    hasOrdered = false,
    monthlyPayment,
    needsCardCheck,
    isOnlyReserved,
    hasNoEmptyList,
    wantedMessages,
    ...details
  } = extras;
  const slug = `${firstName}-${lastName}`.toLowerCase();
  return {
    password,
    facebookToken,
    addresses,
    shippingTo,
    cards,
    accountBalance,
    voucherBalance,
    hasOrdered,
    monthlyPayment,
    needsCardCheck,
    isOnlyReserved,
    hasNoEmptyList,
    wantedMessages,
    details: {
      id,
      title,
      urlString: slug,
      firstName,
      lastName,
      emailAddress: `${slug.replace('-', '.')}@example.com`,
      contactNumber: `01632 ${960000 + (id % 1000)}`,
      contactMobile: null,
      staffType: null,
      status: details.sorvin ? 'sorvin' : 'new sorvin',
      hashedId: (id * 2654435761).toString(16).padStart(16, '0'),
      defaultStateCode: 'UK',
      sorvin: false,
      didAuthViaFacebook: false,
      birthday: null,
      ...details,
    },
  };
}

export function address(
  id: number,
  addressee: string,
  line1: string,
  city: string,
  region: string,
  postcode: string,
  extras: Partial<SeedAddress> = {},
): SeedAddress {
  const country = 'United Kingdom';
  return { id, addressee, line1, line2: '', city, region, postcode, country, ...extras };
}

/** It expires at the end of a month, counted from this one: noon, so that no time zone moves the day. */
export function card(
  id: number,
  type: string,
  lastDigits: string,
  monthsLeft: number,
  extras: Partial<SeedCard> = {},
): SeedCard {
  const now = new Date();
  const expiryDate = Date.UTC(now.getUTCFullYear(), now.getUTCMonth() + monthsLeft + 1, 0, 12);
  const description = `${type}:************:${lastDigits}`;
  return { id, description, typeCode: type.toUpperCase(), expiryDate, ...extras };
}

const hourInBritain = new Intl.DateTimeFormat('en-GB', {
  hour: 'numeric',
  hourCycle: 'h23',
  timeZone: 'Europe/London',
});

/** Midnight in Britain, as the back end keeps birthdays. From 1968 to 1971 it had summer time all year. */
export function bornOn(year: number, month: number, day: number): number {
  const midnight = Date.UTC(year, month - 1, day);
  return midnight - Number(hourInBritain.format(midnight)) * 3_600_000;
}
