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
  /** What the browser's stand-in for Facebook hands over for this customer. */
  facebookToken?: string;
  addresses: SeedAddress[];
  cards: SeedCard[];
  accountBalance: number;
  voucherBalance: number;
  hasOrdered: boolean;
}

interface SeedAddress {
  id: number;
  addressee: string;
  line1: string;
  line2: string;
  city: string;
  region: string;
  postcode: string;
  country: string;
}

interface SeedCard {
  id: number;
  description: string;
  typeCode: string;
  expiryDate: number;
}

/** The customer that the demo and the journeys sign in with. */
export const demoCustomer = { email: 'emma.harding@example.com', password: 'Vineyard7!' };

export const seedCustomers: SeedCustomer[] = [
  customer(104217, 'Ms', 'Emma', 'Harding', {
    password: demoCustomer.password,
    facebookToken: 'facebook-emma-harding',
    contactMobile: '07700 900142',
    birthday: wholeDay(1984, 5, 17),
    sorvin: true,
    addresses: [
      address(310551, 'Emma Harding', '14 Larkfield Buildings', 'Bath', 'Somerset', 'BA2 6BZ'),
      address(310552, 'Emma Harding', '3rd Floor, 62 Cooper’s Wharf', 'Bristol', 'Avon', 'BS1 4JZ'),
    ],
    cards: [
      {
        id: 88120,
        description: 'Visa:************:4417',
        typeCode: 'VISA',
        expiryDate: wholeDay(2029, 9, 30),
      },
    ],
    accountBalance: 42.5,
    voucherBalance: 10,
    hasOrdered: true,
  }),
  // New: has given nothing but a name, an e-mail address and a telephone number.
  customer(118903, 'Mr', 'Daniel', 'Okafor', {}),
  // Has no telephone number, so the app asks for the password at every start.
  customer(97344, 'Mrs', 'Margaret', 'Pell', {
    contactNumber: null,
    birthday: wholeDay(1951, 11, 2),
    sorvin: true,
    addresses: [
      address(310610, 'Mrs M Pell', '8 Saltmarsh Lane', 'Southwold', 'Suffolk', 'IP18 6JR'),
    ],
    accountBalance: 125,
    hasOrdered: true,
  }),
  customer(101558, 'Dr', 'Priya', 'Nair', {
    birthday: wholeDay(1979, 2, 8),
    addresses: [
      address(310633, 'Dr Priya Nair', '27 Kelvinbrae Road', 'Glasgow', 'Lanarkshire', 'G12 9UZ'),
    ],
    hasOrdered: true,
  }),
  // Came from an old import that wrote missing names as a word.
  customer(66002, null, 'null', 'null', {
    urlString: 'customer-66002',
    emailAddress: 'import66002@example.com',
  }),
  customer(100031, 'Mr', 'Oliver', 'Brandt', {
    staffType: 'Customer Services',
    status: 'dovrel',
    birthday: wholeDay(1990, 7, 23),
    sorvin: true,
  }),
  customer(100412, 'Mr', 'Tom', 'Ashdown', {
    status: 'Winemaker',
    birthday: wholeDay(1972, 4, 11),
  }),
];

type Extras = Partial<Omit<SeedCustomer, 'details'>> & Partial<CustomerDetails>;

function customer(
  id: number,
  title: string | null,
  firstName: string,
  lastName: string,
  extras: Extras,
): SeedCustomer {
  const {
    password = demoCustomer.password,
    facebookToken,
    addresses = [],
    cards = [],
    accountBalance = 0,
    voucherBalance = 0,
    hasOrdered = false,
    ...details
  } = extras;
  const slug = `${firstName}-${lastName}`.toLowerCase();
  return {
    password,
    facebookToken,
    addresses,
    cards,
    accountBalance,
    voucherBalance,
    hasOrdered,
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

function address(
  id: number,
  addressee: string,
  line1: string,
  city: string,
  region: string,
  postcode: string,
): SeedAddress {
  return { id, addressee, line1, line2: '', city, region, postcode, country: 'United Kingdom' };
}

/** Noon, so that no time zone moves the day. */
function wholeDay(year: number, month: number, day: number): number {
  return Date.UTC(year, month - 1, day, 12);
}
