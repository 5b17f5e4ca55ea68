/** The texts of the checkout, of its pickers, and of the results of an order. */
export const checkoutTexts = {
  title: 'Checkout',
  tapToRefresh: 'Tap to refresh the checkout page',
  noRegion: 'Delivery time estimate will be shown after you add a delivery address',

  deliverTo: 'Deliver to',
  deliveryDate: 'Delivery date',
  chooseDeliveryAddress: 'Choose a delivery address',
  preorder: 'Pre-order',
  deliverPreorderTo: 'Your pre-order will be delivered to',
  expectedDeliveryDate: 'Expected delivery date',
  expected: 'Expected #date',
  expectedDateUnknown: 'Expected date TBC',
  paymentCard: 'Payment card',
  selectCard: 'Select a payment card',
  billedTo: 'Billed to',
  chooseBillingAddress: 'Choose a billing address',
  hiddenDigits: '**** **** **** #digits',
  expires: 'Expires #date',
  cardExpires: '#card expires #date',

  missingCard: 'Please select a payment card to continue',
  missingShippingAddress: 'Please select a shipping address to continue',
  missingBillingAddress: 'Please select a billing address to continue',
  missingTotal:
    'We don’t know yet what your order costs. Please go back and open the checkout again.',
  missingDetails: 'Please ensure all required details are entered',
  enterBirthday: 'Please enter your date of birth.',

  placingOrder: 'We’re placing your order',
  checkingOrder: 'We’re checking on your order',
  checkingOrderText:
    'The connection was interrupted. We’re finding out whether your order reached us, which can take up to a minute and a half. There’s no need to order again.',
  notOrdered: 'Nothing was ordered',
  notOrderedText:
    'Your order didn’t reach us, so your basket is as it was. You can simply try again.',
  changedText:
    'Your order has changed since you opened the checkout, perhaps on another device. Please look over what’s in it, what it costs and how it’s delivered before you buy.',
  orderOutcomeUnknown: 'We can’t tell whether your order reached us',
  orderOutcomeUnknownText:
    'Please get in touch before you order again, and we’ll find out for you.',
  checkAgain: 'Check again',
};
