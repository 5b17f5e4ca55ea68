import { adviceLayout } from './advice_layout';

const letters = (count: number) => 'a'.repeat(count);

test.each([
  // Each row: the number of characters in the advice on ageing, on serving and on food, and the expected result.
  [120, 80, 0, { isServingBelow: false, isFoodBelow: false, isAllergyBelow: false }],
  [120, 81, 0, { isServingBelow: true, isFoodBelow: true, isAllergyBelow: true }],
  [100, 50, 51, { isServingBelow: false, isFoodBelow: true, isAllergyBelow: true }],
])(
  'shows advice below the bottle only if the space beside the bottle is full: %i characters on ageing, %i on serving, %i on food',
  (ageing, serving, food, layout) => {
    const texts = { ageing: letters(ageing), serving: letters(serving), food: letters(food) };
    const advice = { ...texts, hasAllergyText: true };
    expect(adviceLayout({ ...advice, isTablet: false })).toEqual(layout);
    expect(Object.values(adviceLayout({ ...advice, isTablet: true }))).not.toContain(true);
  },
);
