import type { WineStyle } from '../model/wine_profile/wine_style';
import { wineStyleTexts } from '../strings/uk/wine_styles';

type Descriptions = Partial<Record<WineStyle, { general: string; personal: string }>>;

const descriptions: Descriptions = wineStyleTexts.descriptions;

/** Separate from `WineStyleService`, which every list of wines needs, because these texts are long. */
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
