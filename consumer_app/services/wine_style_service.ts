import { WineStyle, WineStyleType } from '../model/wine_profile/wine_style';
import { AppColors } from '../shared/app_colors';

/** The names of wine styles, on the screen and in the back end's records. */
export class WineStyleService {
  private static readonly shared = new WineStyleService();

  static readonly searchParamMapping: Readonly<Record<WineStyle, string>> = {
    [WineStyle.Sparkling]: 'Sparkling',
    [WineStyle.Rose]: 'Rose',
    [WineStyle.FruityRed]: 'Fruity Red',
    [WineStyle.SmoothRed]: 'Smooth Red',
    [WineStyle.BigRed]: 'Big Red',
    [WineStyle.CrispWhite]: 'Crisp White',
    [WineStyle.FruityWhite]: 'Fruity White',
    [WineStyle.RichWhite]: 'Rich White',
    [WineStyle.SweetWhite]: 'Sweet White',
    [WineStyle.DessertFortified]: 'Dessert & Fortified',
    [WineStyle.NonWine]: 'Other',
  };

  static readonly styleMapping: ReadonlyMap<string, WineStyle> = new Map(
    Object.values(WineStyle).map((style) => [this.searchParamMapping[style], style]),
  );

  /** The names of wine styles in requests for recommended wines, and for examples of a style. */
  static readonly recommendationParamMapping: Readonly<Partial<Record<WineStyle, string>>> = {
    [WineStyle.Sparkling]: 'SPARKLING',
    [WineStyle.Rose]: 'ROSE',
    [WineStyle.SmoothRed]: 'RED_SMOOTH',
    [WineStyle.FruityRed]: 'RED_FRUITY',
    [WineStyle.BigRed]: 'RED_BIG',
    [WineStyle.DessertFortified]: 'DESSERT_FORTIFIED',
    [WineStyle.SweetWhite]: 'WHITE_SWEET',
    [WineStyle.RichWhite]: 'WHITE_RICH',
    [WineStyle.FruityWhite]: 'WHITE_FRUITY',
    [WineStyle.CrispWhite]: 'WHITE_CRISP',
  };

  static readonly typeParamMapping: Readonly<Partial<Record<WineStyleType, string>>> = {
    [WineStyleType.All]: 'All',
    [WineStyleType.WhiteCases]: 'White',
    [WineStyleType.RedCases]: 'Red',
    [WineStyleType.MixedCases]: 'Mixed',
    [WineStyleType.AllRoses]: 'Rose',
    [WineStyleType.AllReds]: 'Red',
    [WineStyleType.AllWhitesImage]: 'White',
  };

  static readonly redStyles: readonly WineStyle[] = [
    WineStyle.FruityRed,
    WineStyle.SmoothRed,
    WineStyle.BigRed,
  ];

  static readonly whiteStyles: readonly WineStyle[] = [
    WineStyle.CrispWhite,
    WineStyle.FruityWhite,
    WineStyle.RichWhite,
    WineStyle.SweetWhite,
  ];

  static instance(): WineStyleService {
    return this.shared;
  }

  /** Returns the plural name of a style, such as "Big Reds", and the style's colour, if it has one. */
  static buildStyleSpan(style: WineStyle): { text: string; color?: string } {
    return {
      text: this.shared.displayNamePlural(style, true),
      color: AppColors.colorByStyle[style],
    };
  }

  displayName(style: WineStyle): string;
  displayName(style: WineStyle | undefined): string | undefined;
  displayName(style: WineStyle | undefined): string | undefined {
    if (style === WineStyle.Rose) return 'Rosé';
    return style && WineStyleService.searchParamMapping[style];
  }

  displayNamePlural(style: WineStyle, includeRose: boolean): string {
    const name = this.displayName(style);
    // These names need "Wines" to form the plural.
    if (style === WineStyle.Sparkling || style === WineStyle.DessertFortified) {
      return `${name} Wines`;
    }
    return style === WineStyle.Rose && !includeRose ? name : `${name}s`;
  }

  /** Returns a number of bottles with their style, such as "2 Big Reds". */
  displayCount(style: WineStyle, count: number): string {
    return `${count} ${count === 1 ? this.displayName(style) : this.displayNamePlural(style, true)}`;
  }

  displayNameLowercasePlural(style: WineStyle): string {
    const name = this.displayNamePlural(style, false);
    return style === WineStyle.Rose ? name : name.toLowerCase();
  }

  displayNameFromParam(param: string): string {
    return this.displayName(WineStyleService.styleMapping.get(param)) ?? param;
  }

  styleFromParam(param: string | undefined): WineStyle {
    return WineStyleService.styleMapping.get(param ?? '') ?? WineStyle.NonWine;
  }

  paramFromStyle(style: WineStyle | undefined): string {
    return style ? WineStyleService.searchParamMapping[style] : '';
  }

  paramFromStyleType(type: WineStyleType | undefined): string {
    return (type && WineStyleService.typeParamMapping[type]) ?? '';
  }
}
