import { wineCellaroTexts } from './wine_cellaro_texts';

/** Texts that several offers after an order share. Each offer is a page that looks like a letter. */
export const orderOfferTexts = {
  noThanks: 'No thanks, not this time',
  countMeIn: 'Count me in',
  cheers: 'Cheers,',
  toConfirmation: 'See my order',
  orderIsSafe: 'Your order is placed, whatever comes of this.',
  notSignedUp: "Sorry, we were unable to sign you up, please try again. Your order isn't affected.",
};

/** Orlo, the wine director, offers to reserve each new vintage of a wine. */
export const svoLetter = {
  title:
    'Thank you for your order #firstName. What if you never missed out on #familyName ever again?',
  hello: 'Hello #firstName,',
  idea: "I noticed you ordered #bottleCount #productName. Every time it goes out of stock I get phone calls and emails asking when it will be back. So I've come up with a plan…",
  oneBottle: 'a bottle of',
  bottles: '#count bottles of',
  points: [
    "I'll do the hard work for you. I'll drop you a line every year just before the new vintage arrives, and I'll pop your name on a case so you can be sure you'll get your share.",
    "We'll email you the week before the wines ship so you can let us know if it's not the right time, but if you're happy to receive it, you don't need to lift a finger - you're guaranteed your share.",
    "Of course, if any bottle doesn't live up to the previous vintage, I'll give you your money back no questions asked.",
  ],
  question:
    'So what do you say #firstName? Tap the green button now and never be without your annual fix of #familyName.',
  nextVintage: 'Next vintage due around #date',
  postscript:
    "PS. You can cancel at any time you like on your Subscriptions page or by emailing #email. We'll debit the payment from your Sorvin account and/or registered card at the point we ship the wine, until you decide to stop.",
  note: "N.B. You're getting first dibs on the upcoming vintage of these wines - we may have more stock of current vintages from time to time, but you won't automatically receive these with your Stelvo subscription.",
};

export const wineCellaroLetter = {
  title:
    'Thanks for your order #firstName.\n\nDo you love wine, but not shopping online? Try our effortless Wine Cellaro service...',
  description:
    "Wine Cellaro provides you with wines you'll love, matched to your tastes, all without having to lift a finger.",
  points: [
    ...wineCellaroTexts.perks,
    { title: 'We do the hard work', text: 'All you need to do is taste, scan and rate!' },
  ],
  settings: "Just tell us three things #firstName, we'll do the rest",
  signUp: 'Sign up',
};

/** Orlo, the wine director, suggests a higher monthly payment to members, whom the shop calls Sorvins. */
export const sorvinPaymentLetter = {
  thanks: 'Thanks for your order #firstName.',
  easier: 'Want to make it even easier next time?',
  question: [
    'As one of our bestest Sorvins, have you ever thought of bumping up your monthly Sorvin payment to #newAmount?',
    "Before you bite my head off, there's some genuine reasons why it would make perfect sense.",
  ],
  reasons: [
    "We know that most Sorvins are already spending over #newAmount a month on wine, over the year. So if you're one of them, you won't be spending any more.",
    "It'll mean fewer orders where you need to make an ad-hoc payment on your credit or debit card.",
    'More upfront funding helps our winemakers secure and make more delicious wines.',
    'The more we have in the kitty, the earlier we can back winemaker projects and sign off on new vintages.',
    'The #oldAmount a month you already spend on wine will work much harder all round.',
  ],
  closing: [
    'Of course, if you change your mind (or drinking habits!), just drop it back down to #oldAmount again.',
    "What do you think #firstName? If you don't fancy it, no worries, we'll leave it at #oldAmount. But if you do, it'll make a big difference to our winemakers.",
  ],
  accept: "Let's do it",
  postscript:
    "PS. If only 1,000 Sorvins who regularly spend #newAmount save the money upfront, it'll give me ten grand extra a month, which could make the difference between securing a great grape parcel, or someone else snaffling it up.",
};

/** The thanks on the order confirmation, for customers who have accepted an offer. */
export const offerThanks = {
  svo: 'Thank you #firstName. Smart move!',
  svoPoints: [
    "We'll send you an email a week or two before your #productName is due.",
    "If you're happy to receive it you don't need to lift a finger, we'll pop it in the post.",
    "You enjoy your case, safe in the knowledge you'll never miss a vintage again.",
  ],
  svoPostscript:
    "PS. Email us at #email if you ever change your mind, or visit your Subscriptions page, and we'll take your name off the list!",
  club: 'Thank you #firstName, smart move!',
  clubPostscript:
    'PS. If you ever change your mind, please visit your Subscriptions page where you can amend your subscription.',
  wineCellaro: 'Thank you #firstName, welcome to effortless wine with Wine Cellaro',
  cellaroPostscript: [
    'PS. If you ever change your mind simply visit your ',
    'Subscriptions',
    ' page to manage your subscription settings.',
  ],
  payment: 'Smart move!',
  newPayment:
    "We've updated your monthly contribution to #newAmount. Remember, you can change this at any point in your account settings.",
} as const;
