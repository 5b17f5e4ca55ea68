export const orderConfTexts = {
  thanks: 'Thanks for your order #firstName',
  stayInTheLoop:
    "Thanks for your order #firstName. While you're here, would you like to stay in the loop?",
  selectOptions: "Simply select any options below and we'll update your communication preferences.",
  reserved:
    "We are currently experiencing some issues with our compliance provider so we need to button down a few details before shipping your order. We will place your order automatically when that's done, and you will receive your order confirmation email. Your card will not be charged for this order until that happens.",
  checkDetails:
    'Please check your order details carefully. If something doesn’t look right, let us know by calling #phone or drop us a line at #email.',
  dueToArrive:
    'Your order is due to arrive on #orderDeliveryDate and your driver will deliver up until 9pm at night. In the unlikely event your case is delayed, we’ll let you know as soon as possible.',
  orderNumber: 'Order number:',
  reservationNumber: 'Order reservation number:',
  totalPrice: 'Total price:',
  amountCharged: 'Amount charged:',
  amountToBeCharged: 'Amount to be charged:',
  preorderDetails: 'Your pre-order delivery details',
  deliveryDetails: 'Your delivery details',
  deliveryDate: 'Delivery date',
  deliveryAddress: 'Delivery address',
  ifNotIn: "If I'm not in",
  billingDetails: 'Your billing details',
  paymentMethod: 'Payment method',
  billingAddress: 'Billing address',
  emailSent: "We've sent you an e-mail with full order confirmation details.",
  takeMeHome: 'Take me home',
  rateTitle: 'Enjoying the app?',
  rateText: 'A quick rating helps other wine lovers to find us.',
  noThanks: 'No thanks',
  later: 'Maybe later',
};
