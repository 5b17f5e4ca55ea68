/** The texts of the pages on which customers confirm their details and start a subscription. */
export const signupDetailsTexts = {
  title: 'My details',
  nearlyDone: 'Nearly done',
  confirm: 'We just need to confirm your details...',
  forAllOrders: 'These details will be used for all future #subscription orders.',
  chooseAddress: 'Choose a delivery address',
  addAddress: 'Please add an address',
  unsuitableAddress: 'We can’t send this subscription there. Please choose another address.',
  addCard: 'Please add a payment card',
  signUp: 'Confirm and sign up',

  checking: 'We’re checking on your sign-up',
  checkingText:
    'The connection was interrupted, so it’s not clear yet whether you’ve joined #subscription. We’re finding out, which can take up to a minute and a half. There’s no need to sign up again.',
  notSignedUp:
    "Sorry, we were unable to sign you up to #subscription, please try again. If you're still having trouble please get in touch with us ",
  outcomeUnknown:
    'It’s not clear yet whether you’ve joined #subscription. There’s no need to sign up again: tap below, and we’ll look once more. If it stays like this, please get in touch with us ',
  here: 'here',
  tapToRefresh: 'Tap to refresh',
};

export const wineCellaroDetailsTexts = {
  subscription: 'Wine Cellaro',
  changeAnyTime: 'Remember you can pause, skip or change your Wine Cellaro settings at any time',
};

export const vellaraDetailsTexts = {
  subscription: 'Vellara',
  subscriptionSummary: "We'll send you 6 bottles of fine wine every 3 months for £99.99.",
  changeAnyTime: 'Remember you can skip or change your Vellara settings at any time',
};
