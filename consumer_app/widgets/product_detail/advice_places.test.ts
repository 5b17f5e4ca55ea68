import { advicePlaces } from './advice_places';

const letters = (count: number) => 'a'.repeat(count);

test.each([
  // The letters of the advice on ageing, serving and food; then what stands below the bottle.
  [120, 80, 0, { isServingBelow: false, isFoodBelow: false, isAllergyBelow: false }],
  [120, 81, 0, { isServingBelow: true, isFoodBelow: true, isAllergyBelow: true }],
  [100, 50, 51, { isServingBelow: false, isFoodBelow: true, isAllergyBelow: true }],
])('advice of %i, %i and %i letters', (ageing, serving, food, places) => {
  const texts = { ageing: letters(ageing), serving: letters(serving), food: letters(food) };
  const advice = { ...texts, hasAllergyText: true };
  expect(advicePlaces({ ...advice, isTablet: false })).toEqual(places);
  expect(Object.values(advicePlaces({ ...advice, isTablet: true }))).not.toContain(true);
});
