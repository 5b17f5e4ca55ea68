/** What stands beside the bottle, and what below it. */
interface AdvicePlaces {
  readonly isServingBelow: boolean;
  readonly isFoodBelow: boolean;
  readonly isAllergyBelow: boolean;
}

const mostBesideBottle = 200;

/** The column beside the bottle takes so many letters. What comes after them stands below, all of it. */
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
  const isServingBelow = ageing.length + serving.length > mostBesideBottle;
  const isFoodBelow = ageing.length + serving.length + food.length > mostBesideBottle;
  return { isServingBelow, isFoodBelow, isAllergyBelow: isFoodBelow || !hasAllergyText };
}
