import type { WineStyle } from '../model/wine_profile/wine_style';
import { wineStyleTexts } from '../strings/uk/wine_style_texts';

type Descriptions = Partial<Record<WineStyle, { general: string; personal: string }>>;

const descriptions: Descriptions = wineStyleTexts.descriptions;

/**
 * Returns a text about a wine style. In a separate file from `WineStyleService`, so that lists of wines don't load
 * these long texts.
 */
export function styleDescription(
  style: WineStyle | undefined,
  { useGeneralDescription = true } = {},
): string {
  const texts = style && descriptions[style];
  if (texts) return useGeneralDescription ? texts.general : texts.personal;
  console.log(new Error().stack);
  console.log('Unknown style description');
  return '';
}
