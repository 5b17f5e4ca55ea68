/** Which advice is below the picture of the bottle. All other advice is beside it. */
interface AdvicePlaces {
  readonly isServingBelow: boolean;
  readonly isFoodBelow: boolean;
  readonly isAllergyBelow: boolean;
}

const maxLettersBesideBottle = 200;

/**
 * Returns which advice is below the bottle. On phones, the advice on ageing is always beside the bottle. Further advice
 * follows there until all texts together exceed 200 letters. On tablets, all advice is beside the bottle.
 */
export function advicePlaces({
  ageing,
  serving,
  food,
  hasAllergyText,
  isTablet,
}: {
  ageing: string;
  serving: string;
  food: string;
  hasAllergyText: boolean;
  isTablet: boolean;
}): AdvicePlaces {
  if (isTablet) return { isServingBelow: false, isFoodBelow: false, isAllergyBelow: false };
  const isServingBelow = ageing.length + serving.length > maxLettersBesideBottle;
  const isFoodBelow = ageing.length + serving.length + food.length > maxLettersBesideBottle;
  return { isServingBelow, isFoodBelow, isAllergyBelow: isFoodBelow || !hasAllergyText };
}
