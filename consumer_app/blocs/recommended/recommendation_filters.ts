import { FilterValue } from '../../model/search/filter';
import { WineStyle } from '../../model/wine_profile/wine_style';
import { WineStyleService } from '../../services/wine_style_service';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';

const styles = [
  WineStyle.CrispWhite,
  WineStyle.FruityWhite,
  WineStyle.RichWhite,
  WineStyle.SweetWhite,
  WineStyle.DessertFortified,
  WineStyle.BigRed,
  WineStyle.FruityRed,
  WineStyle.SmoothRed,
  WineStyle.Rose,
  WineStyle.Sparkling,
];

export const categoryFilters = (): FilterValue[] => [
  new FilterValue({ value: 'RED', friendlyName: texts.allRed }),
  new FilterValue({ value: 'WHITE', friendlyName: texts.allWhite }),
];

export const styleFilters = (): FilterValue[] =>
  styles.map((style) => {
    const value = WineStyleService.recommendationParamMapping[style];
    return new FilterValue({ value, friendlyName: WineStyleService.instance().displayName(style) });
  });
