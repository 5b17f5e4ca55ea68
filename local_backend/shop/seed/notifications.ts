export interface SeedNotification {
  /** Determines which page the notification opens. 7 stands for a kind that only a later version of the app knows. */
  typeCode: number;
  contentPath?: string;
  heading: string;
  subHeading?: string;
  /** The path of a picture on the local back end. */
  iconPath?: string;
  hasRead?: boolean;
}

const bottle = (wine: string) => `content/assortment/${wine}/mediumCutout`;

const everyKind: SeedNotification[] = [
  {
    typeCode: 1,
    contentPath: 'ravi-chandrasekaran',
    heading: 'Ravi Chandrasekaran follows you',
    subHeading: 'Have a look at what he drinks.',
    iconPath: 'customer/ravi-chandrasekaran/avatar',
  },
  {
    typeCode: 10,
    contentPath: 'tavirwines://home?pushPath=/wall/single_view?threadId=879900',
    heading: 'Marisol Vega has replied',
    subHeading:
      'Row 14 is yours. Bring boots, a hat, and somebody who can reverse a trailer, for the lane is narrow, the tractor is old, and the dog from the label sleeps wherever it pleases. Lunch is at one, and so is everybody else.',
    iconPath: 'content/assortment/marisol-vega/headline',
  },
  { typeCode: 0, heading: 'Our vans are late today', subHeading: 'Snow on the A303. Sorry!' },
  {
    typeCode: 5,
    contentPath: 'wine-liked',
    heading: 'Back in stock, after eleven months and a very long letter to the cooperative',
    iconPath: bottle('wine-liked'),
  },
  { typeCode: 3, heading: 'Your basket misses you', hasRead: true },
  {
    typeCode: 8,
    contentPath: 'case-reds',
    heading: 'Twelve reds, one price',
    subHeading: 'Until Sunday.',
    iconPath: bottle('case-reds'),
    hasRead: true,
  },
  {
    typeCode: 4,
    contentPath: 'jeanne-roquebert',
    heading: 'Jeanne Roquebert has new barrels',
    subHeading: 'And a film of them.',
    hasRead: true,
  },
  {
    typeCode: 6,
    contentPath: 'bath-corkscrews',
    heading: 'Bath Corkscrews meet on Thursday',
    iconPath: 'groups/bath-corkscrews/image',
    hasRead: true,
  },
  {
    typeCode: 10,
    contentPath: 'tavirwines://account?tab=my_wines',
    heading: 'Three wines wait for your verdict',
    hasRead: true,
  },
  {
    typeCode: 10,
    contentPath: 'https://www.tavirwines.example/help',
    heading: 'How refunds work',
    hasRead: true,
  },
  {
    typeCode: 9,
    contentPath: 'https://www.tavirwines.example/careers',
    heading: 'We are looking for a cooper',
    subHeading: 'Opens outside the app.',
    hasRead: true,
  },
  { typeCode: 11, heading: 'A new group deal has begun', hasRead: true },
  {
    typeCode: 12,
    contentPath: 'autumn-reds',
    heading: 'Reds for the first cold evening',
    hasRead: true,
  },
  { typeCode: 2, heading: 'Your details need a look', hasRead: true },
  { typeCode: 7, heading: 'Something that only the next version knows', hasRead: true },
];

/** Each customer's notifications, by the customer's `urlString`. All other customers have none. */
export const seedNotifications: Record<string, SeedNotification[] | undefined> = {
  'emma-harding': everyKind,
  // More unread notifications than the badge on the profile photo can show.
  'margaret-pell': Array.from({ length: 120 }, (_, index) => ({
    typeCode: 1,
    contentPath: 'emma-harding',
    heading: `Emma Harding likes photo ${index + 1} of your cat`,
  })),
};
