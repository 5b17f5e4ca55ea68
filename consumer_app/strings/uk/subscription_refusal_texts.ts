/** Explains why the back end has refused a change of a subscription. */
export const subscriptionRefusalTexts = {
  address: "Local laws mean you can't ship this subscription to that address.",
  settings: "Local laws mean you can't choose this for your delivery address.",
};

/** Added to the error message if the customer has changed all future cases, but too late for the next case. */
export const laterCasesTexts = {
  saved: 'We’ve saved your change for all cases after the next one.',
};

/** Shown if the customer changes the next case, but another case has become the next one while the page was open. */
export const otherCaseTexts = {
  changed: 'Your next case has changed since you opened this page, so we’ve left it as it is.',
  due: 'It’s now due c. #date.',
};
