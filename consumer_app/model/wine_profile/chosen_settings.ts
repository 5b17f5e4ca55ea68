/** The settings that a customer has chosen for a new subscription. */
export interface ChosenSettings {
  readonly quantity: number | undefined;
  /** The number of months between two cases. */
  readonly frequency: number | undefined;
  readonly pricePointId: number | undefined;
}

/** Serialises the settings, to store them on the device. */
export const settingsText = ({ frequency, pricePointId, quantity }: ChosenSettings): string =>
  [quantity, frequency, pricePointId].join('/');

export function readSettings(text = ''): ChosenSettings {
  const [quantity, frequency, pricePointId] = text
    .split('/')
    .map((part) => Number(part) || undefined);
  return { quantity, frequency, pricePointId };
}
