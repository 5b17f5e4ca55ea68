import { FreeBottleResponse } from '../model/free_bottle/all_free_bottle_response';
import { scriptedBackEnd } from '../testing/back_end';
import { basketDescription, primaryDescription, secondaryDescription } from './offer_texts';

const wine = { urlString: 'cava', name: ' Nine Years Cava ', listPrice: 17.5, productType: 'wine' };

const offer = (product: object, alternatives: number, settings: Record<string, string> = {}) => {
  const objects = Object.entries(settings).map(([name, labelText]) => ({ name, labelText }));
  const assortmentObjectList = {
    objects: [null, { object: { urlString: 'cava', assortmentObjects: { objects } } }],
  };
  return FreeBottleResponse.fromJson({
    alternateProducts: Array.from({ length: alternatives }, () => wine),
    freeBottle: {
      chosenProduct: { ...wine, ...product },
      freeBottlePromotion: { assortmentObjectList },
    },
  });
};

const editorsTexts = {
  fbCustomMinBottles: 'many',
  fbTitleNoBasket: '<b>On us</b>',
  fbTitleInBasket: ' ',
  fbTitleSoldOut: 'Gone',
};
const available = { isInBasket: false, isOutOfStock: false };
const inBasket = { isInBasket: true, isOutOfStock: false };
const soldOut = { isInBasket: false, isOutOfStock: true };

beforeEach(() => void scriptedBackEnd({}));

test.each([
  [offer({}, 3), available, 'Free bottle of Nine Years Cava worth £17.50 is available'],
  [offer({}, 3), inBasket, 'Free bottle of Nine Years Cava worth £17.50 in your basket now'],
  [offer({}, 3), soldOut, 'Free bottle of Nine Years Cava worth £17.50 is out of stock'],
  [offer({ productType: 'case' }, 3), available, 'Nine Years Cava worth £17.50 are available'],
  [
    offer({ listPrice: undefined }, 3),
    inBasket,
    'Free bottle of Nine Years Cava in your basket now',
  ],
  [offer({}, 3, editorsTexts), available, 'On us'],
  [
    offer({}, 3, editorsTexts),
    inBasket,
    'Free bottle of Nine Years Cava worth £17.50 in your basket now',
  ],
  [offer({}, 3, editorsTexts), soldOut, 'Gone'],
])(
  'describes whether a free sample is available, in the basket or out of stock (row %#)',
  (each, availability, text) => {
    expect(primaryDescription(each, availability)).toBe(text);
    expect(each.totalBottlesToCheckout).toBeUndefined();
  },
);

const swapText = "But don't worry, you can swap it for something just as delicious...";

test.each([
  [0, available, 0, undefined],
  [1, available, 0, undefined],
  [2, available, 0, 'Add this sample or choose from 1 other option'],
  [3, available, 0, 'Add this sample or choose from 2 other options'],
  [3, inBasket, 0, 'Check out now'],
  [3, inBasket, 1, 'Just pick 1 other bottle & check out now'],
  [3, inBasket, 5, 'Just pick 5 other bottles & check out now'],
  [3, soldOut, 5, swapText],
])(
  'suggests the next step, if any, when the customer can choose from %i free samples (row %#)',
  (alternatives, availability, missing, text) => {
    expect(secondaryDescription(offer({}, alternatives), availability, missing)).toBe(text);
  },
);

test("returns the basket's texts for a free bottle, a free case and a sample that is out of stock", () => {
  const end = 'of Nine Years Cava on us. Add to your basket or swap for something else.';
  expect(basketDescription(offer({}, 1), false)).toBe(`enjoy a free bottle ${end}`);
  expect(basketDescription(offer({ productType: 'case' }, 1), false)).toBe(
    `enjoy a free sample ${end}`,
  );
  expect(basketDescription(offer({}, 1), true)).toBe(
    `we have run out of your free sample of Nine Years Cava. ${swapText}`,
  );
});
