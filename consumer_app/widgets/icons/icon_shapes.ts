interface Shape {
  readonly line?: string;
  readonly fill?: string;
}

const box = 'M4 7.5l8-4 8 4v9l-8 4-8-4zM4 7.5l8 4 8-4M12 11.5v9';
const lorry =
  'M2 6h11v11H2zM13 10h4.5l4 3.5V17H13M6 19.5a2 2 0 1 0 0-4 2 2 0 0 0 0 4zM17 19.5a2 2 0 1 0 0-4 2 2 0 0 0 0 4z';
const calendar = 'M4 6h16v14H4zM4 10.5h16M8 3.5V7M16 3.5V7';
const ring = 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18z';
const eye =
  'M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12zM12 9.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z';
const heart = 'M12 20.5S3 15 3 8.8A4.8 4.8 0 0 1 12 6.5a4.8 4.8 0 0 1 9 2.3C21 15 12 20.5 12 20.5z';
const leftOfHeart = 'M12 20.5S3 15 3 8.8A4.8 4.8 0 0 1 12 6.5z';
const house = 'M4 11l8-7 8 7v9h-5.5v-6h-5v6H4z';
const lens = 'M10.5 4a6.5 6.5 0 1 0 0 13 6.5 6.5 0 0 0 0-13z';
const corners = 'M3.5 8V3.5H8M16 3.5h4.5V8M20.5 16v4.5H16M8 20.5H3.5V16';
const person = 'M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM4.5 20.5c0-4 3.2-6 7.5-6s7.5 2 7.5 6z';
const basket = 'M3 9.5h18L19 20H5z';
const bottle = 'M10.5 3h3v5c0 1.5 2 2 2 4.5V21h-7v-8.5C8.5 10 10.5 9.5 10.5 8z';
const twoBottles =
  'M6.5 3h3v4.5c0 1.5 1.5 2 1.5 4V21H5v-9.5c0-2 1.5-2.5 1.5-4zM14.5 3h3v4.5c0 1.5 1.5 2 1.5 4V21h-6v-9.5c0-2 1.5-2.5 1.5-4z';
const star = 'M12 3.5l2.6 5.5 6 .8-4.4 4.2 1.1 6L12 17.1 6.7 20l1.1-6-4.4-4.2 6-.8z';
const pin =
  'M12 21.5s-7-6.5-7-11.5a7 7 0 0 1 14 0c0 5-7 11.5-7 11.5zM12 7.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z';
const bell = 'M6 16.5V11a6 6 0 0 1 12 0v5.5l1.5 1.5h-15zM10 20.5h4';
const padlock = 'M5 10.5h14V20.5H5zM8 10.5V7.5a4 4 0 0 1 8 0v3';
const picture = 'M3.5 5h17v14h-17zM3.5 16l5-5 4 4 2.5-2.5 5.5 5M15.5 8.5v.1';
const camera = 'M3 7.5h4l1.5-2.5h7L17 7.5h4V19H3zM12 9.5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7z';

/** SVG paths on a grid of 24 × 24. `line` is stroked, `fill` is filled. */
export const iconShapes = {
  marketplaceIndicator: { fill: 'M0 4h24L12 22z' },
  marketplaceEndIndicator: { fill: 'M2 4h22v18z' },
  tick: { line: 'M5 12.5l4.5 4.5L19 7.5' },
  cross: { line: 'M6 6l12 12M18 6L6 18' },
  maybe: { line: 'M4 13.5c2.5-4.5 5-4.5 8-1.5s5.5 3 8-1.5' },
  cancel: { line: `${ring}M9 9l6 6M15 9l-6 6` },
  bin: { line: 'M4 6.5h16M9 6.5V4h6v2.5M6 6.5l1 13.5h10l1-13.5M10 10v6.5M14 10v6.5' },
  more: {
    fill: 'M5 10a2 2 0 1 0 0 4 2 2 0 0 0 0-4zM12 10a2 2 0 1 0 0 4 2 2 0 0 0 0-4zM19 10a2 2 0 1 0 0 4 2 2 0 0 0 0-4z',
  },
  plus: { line: 'M12 5v14M5 12h14' },
  minus: { line: 'M5 12h14' },
  back: { line: 'M20 12H4.5M11 5l-7 7 7 7' },
  chevronLeft: { line: 'M15 5l-7 7 7 7' },
  chevronRight: { line: 'M9 5l7 7-7 7' },
  chevronDown: { line: 'M5 8.5l7 7 7-7' },
  arrowRight: { line: 'M9 5l7 7-7 7' },
  downArrow: { line: 'M12 4v15.5M5.5 13l6.5 6.5 6.5-6.5' },
  upArrow: { line: 'M12 20V4.5M5.5 11L12 4.5l6.5 6.5' },
  leftArrow: { line: 'M20 12H4.5M11 5.5L4.5 12l6.5 6.5' },
  rightArrow: { line: 'M4 12h15.5M13 5.5l6.5 6.5-6.5 6.5' },
  risen: { fill: 'M12 6l8 12H4z' },
  fallen: { fill: 'M12 18L4 6h16z' },
  showPassword: { line: eye },
  hidePassword: { line: `${eye}M4.5 3.5l15 17` },
  info: { line: `${ring}M12 11v5.5M12 7.6v.1` },
  help: {
    line: `${ring}M9.5 9.8a2.5 2.5 0 1 1 3.7 2.2c-.8.4-1.2.9-1.2 1.8M12 16.8v.1`,
  },
  edit: { line: 'M4 20l1-4.5L16.5 4 20 7.5 8.5 19z' },
  list: { line: 'M8.5 6H20M8.5 12H20M8.5 18H20M4 6v.1M4 12v.1M4 18v.1' },
  openInBrowser: { line: 'M10 5H4.5v14.5H19V14M13.5 4H20v6.5M20 4l-9 9' },
  share: { line: 'M12 15V3.5M7.5 8L12 3.5 16.5 8M6.5 11.5H5v9h14v-9h-1.5' },
  refresh: { line: 'M19.5 12a7.5 7.5 0 1 1-2.3-5.4L20 9M20 4v5h-5' },
  settings: {
    line: 'M12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6zM10.1 5.3V2.5h3.8v2.8l3 1.7 2.4-1.4 1.9 3.2-2.4 1.5v3.4l2.4 1.5-1.9 3.2-2.4-1.4-3 1.7v2.8h-3.8v-2.8l-3-1.7-2.4 1.4-1.9-3.2 2.4-1.5v-3.4L2.8 8.8l1.9-3.2L7.1 7z',
  },
  padlock: { line: padlock },
  camera: { line: camera },
  update: { line: 'M4.5 12a7.5 7.5 0 1 0 2.3-5.4L4 9M4 4v5h5M12 8v4.5l3 1.5' },
  hourglass: { line: 'M6 3.5h12M6 20.5h12M7.5 3.5c0 5 9 6 9 17M16.5 3.5c0 5-9 6-9 17' },
  skipNext: { line: 'M18 5v14', fill: 'M5 5l10 7-10 7z' },
  playArrow: { fill: 'M7 4.5l13 7.5-13 7.5z' },
  fullScreen: { line: corners },
  star: { line: star },
  starOn: { line: star, fill: star },
  emptyHeart: { line: heart },
  halfHeart: { line: heart, fill: leftOfHeart },
  filledHeart: { line: heart, fill: heart },
  favouriteOn: { line: heart, fill: heart },
  bulletPoint: { fill: 'M12 6a6 6 0 1 0 0 12 6 6 0 0 0 0-12z' },

  homeOff: { line: house },
  homeOn: { line: house, fill: house },
  searchOff: { line: `${lens}M15.5 15.5l5 5` },
  searchOn: { line: `${lens}M15.5 15.5l5 5`, fill: lens },
  scanOff: { line: `${corners}M7 12h10` },
  scanOn: { line: corners, fill: 'M7 7h10v10H7z' },
  profileOff: { line: person },
  profileOn: { line: person, fill: person },
  basketOff: { line: `${basket}M8 9.5l4-6 4 6` },
  basketOn: { line: `${basket}M8 9.5l4-6 4 6`, fill: basket },

  bottle: { line: bottle },
  bottles: { line: twoBottles },
  mixYourCase: { line: twoBottles },
  nextOrder: { line: box },
  whatsInTheBox: { line: 'M4 10h16v10H4zM4 10L2 6.5M20 10l2-3.5M9 10V5h2.5v5M14.5 10V4H17v6' },
  caseLive: { line: `${ring}M8 12.5l3 3 5.5-6` },
  trackMyWineIcon: { line: lorry },
  delivery: { line: lorry },
  frequency: { line: calendar },
  preorder: { line: `${calendar}M9 15l2 2 4-4` },
  priceRange: { line: 'M3.5 3.5h9l8 8-9 9-8-8zM8 8v.1' },
  address: { line: pin },
  meetTheWinemaker: { line: `${person}M7 6.5h10` },
  sorvinMembership: { line: 'M3 5.5h18v13H3zM3 9.5h18M6.5 14.5h4' },
  imageUpload: { line: picture },
  videoUpload: { line: 'M3 6.5h12v11H3zM15 10.5l6-3.5v10l-6-3.5' },
  pinned: { line: 'M8 3.5h8M9.5 3.5v6L6.5 13.5h11l-3-4v-6M12 13.5v7' },

  cellaroLamp: {
    line: 'M18 12.5c1.8-2 4-1.2 4 .5 0 2-2.5 2.8-5 2.8',
    fill: 'M1.6 8.2c3.2.1 5 1.5 6 3.3h10.6c0 4-2.4 6-5.3 6.5v1h2.6v1.7H8V19h2.5v-1c-3.2-.5-4.8-3-5.8-5.8-.6-1.5-1.5-3-3.1-4zM8.7 10.3c.6-1.7 1.9-2.6 3.5-2.8V5.8h1.4v1.7c1.7.2 3 1.1 3.6 2.8z',
  },
  howItWorksArrow: { line: 'M9 2.5c6 4.5 6.5 10 3.5 18M7.5 15l4.8 6 6.2-4' },

  sulphites: { line: 'M9 3.5h6M10.5 3.5v6L5.5 19l1 1.5h11l1-1.5-5-9.5v-6M7.5 15h9' },
  milk: { line: 'M8 3.5h8v3l2 3.5v10.5H6V10l2-3.5zM8 6.5h8M6 14h12' },
  egg: { line: 'M12 3.5c3.5 0 6 5.5 6 9.8a6 6 0 0 1-12 0c0-4.3 2.5-9.8 6-9.8z' },
  nuts: {
    line: 'M12 6V3.5M4.5 10.5c0-6 15-6 15 0zM6.5 10.5c0 5.5 2.5 8 5.5 10 3-2 5.5-4.5 5.5-10',
  },

  grape: {
    line: 'M12 8V3.5M12 5c2-2 4-2 6-1.5M8 8a2.2 2.2 0 1 0 0 4.4A2.2 2.2 0 0 0 8 8zM16 8a2.2 2.2 0 1 0 0 4.4A2.2 2.2 0 0 0 16 8zM12 12.2a2.2 2.2 0 1 0 0 4.4 2.2 2.2 0 0 0 0-4.4zM12 16.6a2.1 2.1 0 1 0 0 4.2 2.1 2.1 0 0 0 0-4.2z',
  },
  country: {
    line: `${ring}M3.5 12h17M12 3c-5 5-5 13 0 18M12 3c5 5 5 13 0 18`,
  },
  serving: { line: 'M10 3h4v4.5c0 1.5 2 2 2 4.5v9H8v-9c0-2.5 2-3 2-4.5zM8 13h8M8 17.5h8' },
  alcoholicContent: { line: 'M7 3.5h10c.5 5-1 9.5-5 9.5S6.5 8.5 7 3.5zM12 13v7.5M8 20.5h8M7 8h10' },
  vegetarian: { line: 'M5 19.5C4 10 9 4.5 19.5 4.5 20 14 15 19 7.5 17M4 21c2-5 5.5-8.5 10-11' },
  vegan: {
    line: 'M12 21v-8.5M12 13c-6 .5-8.5-3-8.5-8 5.5 0 8.5 2.5 8.5 8zM12 15c0-5 3-7 8.5-7 0 4.5-3 7.5-8.5 7z',
  },

  facebook: { line: 'M16 4.5h-1.5a3.5 3.5 0 0 0-3.5 3.5v12.5M7.5 12H15' },
  unsubscribed: { line: `${bell}M4 4l16 16` },
} as const satisfies Record<string, Shape>;

export type IconName = keyof typeof iconShapes;

export const shapeOf = (name: IconName): Shape => iconShapes[name];

export const isIconName = (name: string): name is IconName => Object.hasOwn(iconShapes, name);
