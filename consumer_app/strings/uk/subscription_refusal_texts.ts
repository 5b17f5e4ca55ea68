/** Shown if the back end refuses a change to a subscription because of local laws. */
export const subscriptionRefusalTexts = {
  address: "Local laws mean you can't ship this subscription to that address.",
  settings: "Local laws mean you can't choose this for your delivery address.",
};

/** Added to the error message if a change was saved for all later cases, but not for the next one. */
export const laterCasesTexts = {
  saved: 'We’ve saved your change for all cases after the next one.',
};

/**
 * Shown if the next case was sent or skipped while the customer was still changing it. The change is dropped, so that
 * it doesn't affect the following case.
 */
export const otherCaseTexts = {
  changed: 'Your next case has changed since you opened this page, so we’ve left it as it is.',
  due: 'It’s now due c. #date.',
};
