/** Shown if the law at the delivery address forbids a change of a subscription. */
export const subscriptionRefusalTexts = {
  address: "Local laws mean you can't ship this subscription to that address.",
  settings: "Local laws mean you can't choose this for your delivery address.",
};

/** Added to the error message if the customer changes all future cases, but it is too late to change the next case. */
export const laterCasesTexts = {
  saved: 'We’ve saved your change for all cases after the next one.',
};

/**
 * Shown if the customer changes the next case, but that case was sent or skipped while the page was open. The change is
 * then refused.
 */
export const otherCaseTexts = {
  changed: 'Your next case has changed since you opened this page, so we’ve left it as it is.',
  due: 'It’s now due c. #date.',
};
