/** Which advice is below the picture of the bottle. All other advice is beside it, or above it with large text. */
interface AdviceLayout {
  readonly isServingBelow: boolean;
  readonly isFoodBelow: boolean;
  readonly isAllergyBelow: boolean;
}

const maxCharactersBesideBottle = 200;

/**
 * Returns which advice is below the picture of the bottle. On tablets, none is. On phones, only 200 characters about
 * ageing, serving and food fit beside the picture. If the food advice is below, so is the allergy advice. On phones,
 * the button that replaces missing allergy advice is always below.
 */
export function adviceLayout({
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
}): AdviceLayout {
  if (isTablet) return { isServingBelow: false, isFoodBelow: false, isAllergyBelow: false };
  const isServingBelow = ageing.length + serving.length > maxCharactersBesideBottle;
  const isFoodBelow = ageing.length + serving.length + food.length > maxCharactersBesideBottle;
  return { isServingBelow, isFoodBelow, isAllergyBelow: isFoodBelow || !hasAllergyText };
}
