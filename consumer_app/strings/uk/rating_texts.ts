export const ratingTexts = {
  review: 'Review the #productName',
  wouldYouBuyAgain: 'Would you buy this #productType again?',
  yes: 'Yes',
  no: 'No',
  howMuch: 'How much did you like it?',
  noHearts: 'No hearts yet',
  tellUs: 'Tell us about it',
  reviewHint: 'Please type your review here...',
  saveReview: 'Save my review',

  goodToHear: "Good to hear, we'll tell #producerName",
  goodToHearWithoutProducer: 'Good to hear',
  weSuggest: 'We suggest you...',
  buyAgain: 'Add the #productName to your basket',
  buyAlternative: 'Try this similar #productType - #productName',
  followProducer: 'Follow the #producerType #producerName',
  doIt: 'Do it',
  noThanks: "No thanks, I'm fine!",

  sorry: 'Sorry to hear that',
  wasItBecause: 'Was it because...',

  thanks: 'Thanks for your feedback #firstName',
  gotIt: 'Got it, thanks',

  skipRating: 'Would you like to skip rating this #productName?',
  rateItLater:
    'We’ll remove it from your list of unrated wines, but you can still come back and rate it later if you want to.',
};

/** Shown after the customer has rated a product. */
export const ratingOutcomeTexts = {
  tooExpensive: 'You liked #productName but found it pricey. So ',
  cheaperProduct: "here's a similar but cheaper #productType",
  overallRating:
    'Your rating will affect the overall rating of this #productType, and the #producerType sees this from us on a monthly basis. You also help us make sure our prices are always fair.',
  exceededRefundAllowance:
    "You've had a few faulty bottles now. Please contact us with the details below to speak to a wine advisor, so we can get this right.",
  multipleFaulty:
    "You ordered more than one bottle of this #productType. Try another bottle first, and if you still don't like it, we will refund you!",
  refundRequested:
    "Sorry you didn't like this #productType - a member of our team will give you a call soon.",
  refunded: "Oops! Sorry about that. We've refunded #refund to your account.",
  refundedWithoutAmount: "Oops! Sorry about that. We've refunded your account.",
  notCharged:
    "Oops! Sorry about that. As promised you'll only be charged for wines you enjoy so we'll make sure you are not charged for this wine.",
  notCustomerWineStyle:
    "We'll make sure we don't send you this wine again. As promised you'll only be charged for wines you enjoy so we'll make sure you are not charged for this wine.",
  genericDislike:
    "To make sure this doesn't happen again, we've put a red cross next to this #productType, and similar #productTypes! If you really didn't like the #productType and would like a refund just contact us with the details below.",
};

/** Texts that offer to reserve the next vintages of a wine, for customers who would buy the wine again. */
export const ratingReservationTexts = {
  title: 'Great, do you want to make sure you stelvo on this wine?',
  howItWorks: "Here's how it works",
  points: [
    "We'll do the hard work for you. Every year when the new vintage arrives, we'll pop your name on #count bottle#plural - so you can be sure you'll get your share.",
    "There's absolutely nothing to pay today. You simply settle up when we ship you the wine. We'll email you a week or two before the wine arrives, then pop your wines in the post (unless you tell us not to).",
    "There are no tie-ins or commitments, you can take your name off the list at any point. And of course, if any bottle doesn't live up to the previous vintage, we'll give you your money back.",
  ],
  noThanks: 'No thanks',
  countMeIn: 'Count me in',

  smartMove: "Smart move #firstName. Here's what happens next…",
  nextSteps: [
    "We'll send you an email a week or two before the wine is due to arrive.",
    "You don't need to lift a finger - we'll pop your wine in the post - unless you tell us not to!",
    "Then you can sit back and enjoy your wines - safe in the knowledge you'll stelvo again.",
  ],
  postscript:
    'PS. There are no tie-ins or commitments, you can take your name off the list anytime. If you ever change your mind, you have total control on your ',
  subscriptionsPage: 'Subscriptions page.',
};
