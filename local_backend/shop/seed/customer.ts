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
  /** The Facebook access token that signs this customer in. */
  facebookToken?: string;
  addresses: SeedAddress[];
  /** The id of the default delivery address. The first address if missing. */
  shippingTo?: number;
  cards: SeedCard[];
  accountBalance: number;
  voucherBalance: number;
  hasOrdered: boolean;
  /** A member's monthly savings: the amount, and the day on which the shop collects it. The usual values if missing. */
  monthlyPayment?: { paymentAmount: number; collectionDay: number };
  /** The bank must verify the card before each order. */
  needsCardCheck?: boolean;
  /** The shop reviews the customer's orders before it charges the card. */
  needsOrderReview?: boolean;
  /** Simulates back ends that respond with an error instead of an empty list of subscriptions. */
  hasNoEmptyList?: boolean;
  /** The kinds of marketing messages that the customer gets, such as "OFFERS": each by email, post and text message. */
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
  /** The id of the preselected instruction for the driver, such as where to leave a parcel. */
  deliveryInstructionId?: number;
  deliveryInstructionText?: string;
  /** Set if this is a pick-up store: the carrier that delivers there. */
  holdLocationCarrier?: string;
  /** Restricts which subscriptions can be sent to this address. */
  subscriptionEligibility?: SubscriptionEligibility;
}

export interface SubscriptionEligibility {
  stateName: string;
  subscriptionsAllowed: boolean;
  /** The shortest legal interval between two cases, in months. */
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
  /** Some older cards were saved without their last four digits. */
  hasNoDigits?: boolean;
  /** The bank declines every payment. */
  isDeclined?: boolean;
}

/** The password of every customer in the seed data. */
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
    needsOrderReview,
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
    needsOrderReview,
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

/**
 * Returns a card that expires at the end of the month that is `monthsLeft` months from now. The time is noon, which is
 * on the same day in nearly all time zones.
 */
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

/**
 * Returns a birthday as the back end stores it: as midnight in Britain. During summer time, that is 23:00 in UTC. From
 * 1968 to 1971, summer time lasted all year.
 */
export function bornOn(year: number, month: number, day: number): number {
  const midnight = Date.UTC(year, month - 1, day);
  return midnight - Number(hourInBritain.format(midnight)) * 3_600_000;
}
