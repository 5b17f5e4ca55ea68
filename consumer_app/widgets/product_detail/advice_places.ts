/** Which advice is below the picture of the bottle. All other advice is beside it. */
interface AdvicePlaces {
  readonly isServingBelow: boolean;
  readonly isFoodBelow: boolean;
  readonly isAllergyBelow: boolean;
}

const maxLettersBesideBottle = 200;

/**
 * Returns which advice is below the picture of the bottle. On tablets, none is. On phones, only 200 letters about
 * ageing, serving and food fit beside the picture. Allergy advice is below if the food advice is, or if a button
 * replaces its text.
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
