const emailNotice =
  "We’ll email you a week or two before it’s due, and you can cancel, skip or postpone if the timing isn't right.";

/** Texts that all sign-ups for a subscription share. */
export const signupTexts = {
  questions: 'Frequently asked questions…',
  confirmation: 'Sign up confirmation',
  yourSubscription: 'Your subscription',
  emailNotice,
  meanwhile: 'In the meantime why not…',
  takeMeHome: 'Take me home',
  nextDelivery: 'Next delivery',
  due: 'Due c. #date',
  deliveryAddress: 'Delivery address',
  paymentMethod: 'Payment method',
};

/** Texts for the contents and prices of a subscription's first case. */
export const orderBreakdownTexts = {
  items: 'ITEMS',
  price: 'PRICE',
  quantity: 'QTY',
  total: 'TOTAL',
  worth: '#name, worth #price',
  free: 'Free',
  times: 'x#quantity',
};
