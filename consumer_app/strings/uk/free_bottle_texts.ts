/** Texts about samples, which are free bottles. */
export const freeBottleTexts = {
  free: 'Free',
  worth: 'Worth',
  worthBottle: 'Free bottle of #bottleName worth #bottlePrice #end',
  worthCase: '#bottleName worth #bottlePrice #end',
  bottle: 'Free bottle of #bottleName #end',
  case: '#bottleName #end',
  outOfStock: '#verb out of stock',
  inYourBasket: 'in your basket now',
  available: '#verb available',
  is: 'is',
  are: 'are',

  dontWorry: "But don't worry, you can swap it for something just as delicious...",
  chooseFromOthers: 'Add this sample or choose from #count other option#plural',
  checkOutNow: 'Check out now',
  pickOthers: 'Just pick #count other bottle#plural & check out now',
  soldOut: "Sorry! We've run out of #productName. ",

  hi: 'Hi #firstName, ',
  ranOut: 'we have run out of your free sample of #bottleName. ',
  enjoyBottle:
    'enjoy a free bottle of #bottleName on us. Add to your basket or swap for something else.',
  enjoySample:
    'enjoy a free sample of #bottleName on us. Add to your basket or swap for something else.',
  add: 'Add',
  swapIt: 'Swap it',
  swap: 'Swap',
  swapOrRemove: 'Swap/Remove',

  stickOrSwap: 'You have a free sample in your basket... stick or swap?',
  stick: "Looks great - I'll stick",
  removeSample: 'Remove sample from order',
};
