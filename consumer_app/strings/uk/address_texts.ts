export const addressTexts = {
  title: 'My addresses',
  swipeHint:
    'Swipe from right to left on an address panel to edit your default delivery or billing address',
  showHint: 'How to edit an address',
  note: 'Please note you must have at least one address. If you want to change this please add a new address and set that as your default delivery/billing address.',
  none: 'You have no addresses',
  addAbove: 'Add a new address or pickup location above',
  removeQuestion: 'Remove address?',
  removeWarning: 'This will permanently remove #firstLine from your addresses.',
  removed: 'Address has been removed',
  added: 'Address has been added',

  addressee: 'Addressee',
  enterAddressee: "Please enter the addressee's name",
  line1: 'Line 1',
  enterLine1: 'Please enter the first line of an address',
  line2: 'Line 2 (optional)',
  city: 'City',
  enterCity: 'Please enter a city',
  countyOrState: 'County or State',
  postcode: 'Postcode',
  country: 'Country',
  chooseCountry: 'Please choose a country',
  notAdded: 'Your address has not been saved. Please try again.',
  notClear:
    'It’s not clear yet whether your address has been saved. Please check your addresses before you add it again.',
};
