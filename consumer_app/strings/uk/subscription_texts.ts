/** The texts of the list of the customer's subscriptions, and of other subscriptions to choose from. */
export const subscriptionListTexts = {
  title: 'My subscriptions',
  introduction:
    'Here’s where you can keep track of all your subscriptions. Don’t forget, you can make changes or cancel any time you like.',
  sorvinAccount: 'My Sorvin account',
  newWays: 'New ways to subscribe',
  none: 'You’re not signed up to any subscriptions, take a look at what’s on offer below.',
  learnMoreAbout: 'Learn more about #subscription',
  stelvo: {
    title: 'Stelvo',
    invitation:
      'Reserve an annual case of your favourite wines and make sure you always get first dibs.',
    more: "We're always adding new wines to Stelvo - check to see if any more of your favourites are available.",
  },
  wineCellaro: {
    title: 'Wine Cellaro',
    invitation:
      'Delicious wine without the hard work - a personalised case delivered to your doorstep every one, two or three months.',
  },
  vellara: {
    title: 'Vellara',
    invitation:
      'Join our Vellara and get exclusive access to some seriously special bottles, made by some of the most talented winemakers on the planet.',
  },
  clubs: {
    title: 'Wine Clubs',
    invitation:
      'Our most popular cases, delivered like clockwork. Reserve yours now to keep you topped up with a great selection of wine.',
    more: "We've got Wine Clubs for all occasions - from annual subscriptions to seasonal deliveries. Check out what else we have to offer.",
  },
};

const changesWelcome = 'Tell us now if you want to make any changes.';

/** Texts for the status of a subscription's next case. */
export const caseStatusTexts = {
  titles: {
    locked: 'Not long now!',
    onItsWay: 'On the road!',
    skipped: "You've skipped it",
    postponed: "You've postponed your case",
    visible: 'Your wines are ready',
    visibleStelvo: "They've landed!",
    pending: "We're preparing your case",
    stelvo: 'Grapes are growing!',
    wineCellaro: 'Rate your wines!',
    vellara: 'Orlo is tasting...',
    club: 'New wines on their way',
  },
  locked:
    "Your case is locked-in and you can't make any more changes. Your wines are almost packed up and ready to go.",
  lockedClubCase:
    'Your case is locked in which means your wine is being packaged in our warehouse.',
  onItsWay:
    'Your case is out for delivery. Sit back, relax, and get ready to pour yourself a glass.',
  postponed:
    "This means you're locked in to receive the next case on your specified date, you can't make any more changes to this case.",
  pending:
    "For a short time, you won't be able to change your settings. Don't worry, we'll email you a week before delivery so you can make any tweaks to your order.",
  skipped: {
    stelvo:
      "We've taken your name off the list for the next vintage of this wine. We'll email you when the next one's due.",
    wineCellaro:
      "We won't send you a personalised selection of wines this month. We'll email you in #frequency month's time when your next case is due.",
    vellara:
      "We won't send this quarter's set of fine wines. We'll email you when the next one is due.",
    club: "We won't send the next edition of our #subscriptionName. We'll email you in the future when a new selection is due.",
  },
  visible: {
    stelvo: `Your wines have arrived in our warehouse. ${changesWelcome}`,
    wineCellaro: `We've picked a perfect set of wines for your tastebuds. ${changesWelcome}`,
    vellara: `Orlo has hand-picked a selection of new, interesting and premium wines for you to taste. ${changesWelcome}`,
    club: `The latest edition of our #subscriptionName is here. ${changesWelcome}`,
  },
};

export const subscriptionPageTexts = {
  total: 'Total:',
  toBeConfirmed: 'TBC',
  payUponShipping: '(to pay upon shipping)',
  priceToCome: "We'll confirm this once we've locked-in the final price of the new vintage.",
  aboutPrice: 'About the price',
  unskip: 'Unskip',
  notTheRightTime: 'Not the right time?',
  trackMyWine: 'Track my wine',
  trackYourOrder: 'Track your order',
  whatsInTheBox: "What's in the box?",
  meetTheWinemaker: 'Meet the winemaker',
  catchUpWithOrlo: 'Catch up with Orlo',
  cancel: 'Cancel subscription',
  details: 'Subscription details',
  edit: 'Edit',
  editSetting: 'Edit #setting',
  fixedSetting: '#setting, cannot be changed at the moment',
  address: 'Address',
  card: 'Card',
  bottles: 'Bottles',
  frequency: 'Frequency',
  priceRange: 'Price range',
  cardEnding: 'Ending #lastFourDigits',
  every: 'Every #frequency',
  vintage: 'Vintage',
};
