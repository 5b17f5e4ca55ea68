/**
 * Texts for the delivery options in the checkout: gift orders, signing for the delivery, safe places, and notes for the
 * driver.
 */
export const deliveryTexts = {
  isGift: 'This is a gift order',
  giftMessage: 'Gift message',
  giftTitle: 'Add a personal touch to your gift order!',
  giftText:
    "Add your optional message below. We'll pop this on the box in a sealed gift label for the lucky recipient to open and read. N.B. We won't include any billing prices in the case.",
  allDone: 'All done',
  signForGifts: 'We recommend gift orders are signed for',
  safePlaceForGifts: 'You can still choose for the driver to leave it safe if you want though.',

  wantsToSign: 'I want to sign for it',
  willSign: "You've chosen to sign for your delivery",
  comesBack: "If you're not in, we'll come back and deliver another day.",

  selectSafePlace: 'Select a safe place',
  driverNotes: 'Driver notes',
  leaveNote: 'Leave a note for the driver',
  noteTitle: 'Note for the driver',
  noteText:
    'The driver will make every attempt to follow your instructions and leave your wine in a safe place if you are not in.',
};
