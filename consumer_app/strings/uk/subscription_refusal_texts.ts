/** Why a subscription cannot be changed that way. */
export const subscriptionRefusalTexts = {
  address: "Local laws mean you can't ship this subscription to that address.",
  settings: "Local laws mean you can't choose this for your delivery address.",
};

/** For a page that was left open until another case came next. */
export const otherCaseTexts = {
  changed: 'Your next case has changed since you opened this page, so we’ve left it as it is.',
  due: 'It’s now due c. #date.',
};
