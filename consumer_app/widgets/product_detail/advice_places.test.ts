import { advicePlaces } from './advice_places';

const letters = (count: number) => 'a'.repeat(count);

test.each([
  // The number of characters in the advice on ageing, serving and food, then which advice is below the bottle.
  [120, 80, 0, { isServingBelow: false, isFoodBelow: false, isAllergyBelow: false }],
  [120, 81, 0, { isServingBelow: true, isFoodBelow: true, isAllergyBelow: true }],
  [100, 50, 51, { isServingBelow: false, isFoodBelow: true, isAllergyBelow: true }],
])(
  'moves long advice below the bottle: %i characters on ageing, %i on serving, %i on food',
  (ageing, serving, food, places) => {
    const texts = { ageing: letters(ageing), serving: letters(serving), food: letters(food) };
    const advice = { ...texts, hasAllergyText: true };
    expect(advicePlaces({ ...advice, isTablet: false })).toEqual(places);
    expect(Object.values(advicePlaces({ ...advice, isTablet: true }))).not.toContain(true);
  },
);
