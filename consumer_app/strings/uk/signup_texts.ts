const emailNotice =
  "We’ll email you a week or two before it’s due, and you can cancel, skip or postpone if the timing isn't right.";

/** What all ways into a subscription say. */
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

/** What a first case holds. */
export const orderBreakdownTexts = {
  items: 'ITEMS',
  price: 'PRICE',
  quantity: 'QTY',
  total: 'TOTAL',
  worth: '#name, worth #price',
  free: 'Free',
  times: 'x#quantity',
};
