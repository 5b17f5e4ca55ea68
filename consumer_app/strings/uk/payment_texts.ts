/** Texts about the customer's cards, and about the results of card checks on the payment provider's pages. */
export const paymentTexts = {
  title: 'My cards',
  hint: 'Please note you must have at least one card registered at all times. To update your card details, add a new card below before deleting any existing cards.\n\nTo set a new default card or remove a card swipe from right to left on a card panel.',
  none: 'You have no cards',
  addAbove: "Tap 'Add payment method' above \nto add a new card",
  expiredCard: '#card (expired)',
  ending: 'Ending #digits',
  expired: 'Expired #date',
  needsVerifying: 'Needs verifying',
  verify: 'Verify',
  removeQuestion: 'Remove card?',
  removeWarning: 'This will permanently remove the card#lastFour.',
  lastFour: ' ending #digits',
  removed: 'Card has been removed',

  billingAddress: 'Billing address',
  cardForm: 'Card details',
  bankCheck: 'Your bank’s check',

  added: 'Your card was successfully added',
  notAdded: 'Your card could not be added, please check your details and try again',
  formError: 'An error occurred while adding your card, please check your details and try again',
  stillProcessing: 'Your card is still processing, it should be added soon',
  noBillingAddress: 'You have no billing addresses selected, please contact customer services',

  notVerified:
    'Sorry, we couldn’t verify this card with your bank. Please try again - if it still doesn’t work, we’ll ask you to get in touch with your bank.',
  notVerifiedAgain:
    'Thanks for trying again. Unfortunately, we still couldn’t verify this card with your bank.\n\nPlease get in touch with the bank who issued your card - they should be able to help you authenticate your card.',
  defaultCardInstead:
    '\n\nIn the meantime, we’ll continue with your default card (#typeCode ending #lastFourDigits) for your transactions with us.',
};
