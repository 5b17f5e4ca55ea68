/** Texts about reservations, shared by several pages. The shop calls a reservation Stelvo. */
export const reservationTexts = {
  stelvo: 'Stelvo',
  aboutStelvo: 'About Stelvo',
  quantity: 'Quantity',
  oncePerYear: 'one case per year',
  timesPerYear: '#count cases per year',
  invitation:
    'Guarantee yourself first dibs of the next vintage (and every vintage thereafter) by popping your name on the reserve list. Nothing to pay today!',
  clubsInvitation:
    'Our most popular cases, delivered like clockwork, and guaranteed to put a smile on your face. Reserve yours now and we’ll send a regular selection to keep you topped up with wine.',

  pricePerCase: 'Price per case',
  pricePerBottle: 'Price per bottle',
  nextCase: 'Next case: due #date',
  freeBottle: 'Free bottle',
  nothingToPay: "There's nothing to pay today",
  settleUp:
    "You simply settle up when we ship the wine. We'll email you a week or two beforehand to let you know when that is.",
  questions: 'Frequently asked questions...',

  reserved:
    "You've already put your name down to receive #count bottle#plural of #productName every vintage. To make any changes to your Future Deliveries, please go to ",
  subscribed:
    "You're already subscribed! We've got you down for #caseQuantity bottles#every. To make changes to your subscription head to ",
  every: ' every #formattedCaseFrequency',
  subscriptions: 'Subscriptions.',

  explanation:
    "Guarantee yourself first dibs of the next vintage (and every vintage thereafter) by popping your name on the reserve list today. There are no tie-ins or commitments, you can take your name off the list at any point. We'll email you a week or two before the wine arrives, then pop your wines in the post (unless you tell us not to). There's absolutely nothing to pay today. You simply settle up when we ship you the wine. Please ",
  tapHere: 'tap here',
  forQuestions: ' for a full list of FAQs.',
};
