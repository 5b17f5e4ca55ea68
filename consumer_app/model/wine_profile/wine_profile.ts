import { toConstantCase } from '../../shared/to_constant_case';
import { jsonModel, record } from '../../shared/json_model';
import {
  DessertFortifiedWineGroup,
  RedWineGroup,
  RoseWineGroup,
  SparklingWineGroup,
  WhiteWineGroup,
} from './wine_groups';
import type { WineStyleRating } from './wine_groups';
import type { RatedStyle } from './style_questions';
import { WineStyle } from './wine_style';

/** The customer's ratings of all wine styles. */
export class WineProfile extends jsonModel(
  {
    dessertFortified: record(() => DessertFortifiedWineGroup),
    red: record(() => RedWineGroup),
    rose: record(() => RoseWineGroup),
    sparkling: record(() => SparklingWineGroup),
    white: record(() => WhiteWineGroup),
  },
  toConstantCase,
) {
  /** Creates a profile from the rating of each style. */
  static rating(rate: (style: RatedStyle) => WineStyleRating | undefined): WineProfile {
    const rose = rate(WineStyle.Rose);
    const sparkling = rate(WineStyle.Sparkling);
    const dessertFortified = rate(WineStyle.DessertFortified);
    return new WineProfile({
      red: new RedWineGroup({
        redBig: rate(WineStyle.BigRed),
        redFruity: rate(WineStyle.FruityRed),
        redSmooth: rate(WineStyle.SmoothRed),
      }),
      white: new WhiteWineGroup({
        whiteCrisp: rate(WineStyle.CrispWhite),
        whiteFruity: rate(WineStyle.FruityWhite),
        whiteRich: rate(WineStyle.RichWhite),
        whiteSweet: rate(WineStyle.SweetWhite),
      }),
      rose: rose && new RoseWineGroup({ rose }),
      sparkling: sparkling && new SparklingWineGroup({ sparkling }),
      dessertFortified: dessertFortified && new DessertFortifiedWineGroup({ dessertFortified }),
    });
  }

  ratingOf(style: WineStyle): WineStyleRating | undefined {
    const { dessertFortified, red, rose, sparkling, white } = this;
    switch (style) {
      case WineStyle.Sparkling:
        return sparkling?.sparkling;
      case WineStyle.Rose:
        return rose?.rose;
      case WineStyle.FruityRed:
        return red?.redFruity;
      case WineStyle.SmoothRed:
        return red?.redSmooth;
      case WineStyle.BigRed:
        return red?.redBig;
      case WineStyle.CrispWhite:
        return white?.whiteCrisp;
      case WineStyle.FruityWhite:
        return white?.whiteFruity;
      case WineStyle.RichWhite:
        return white?.whiteRich;
      case WineStyle.SweetWhite:
        return white?.whiteSweet;
      case WineStyle.DessertFortified:
        return dessertFortified?.dessertFortified;
      case WineStyle.NonWine:
        return undefined;
    }
  }

  /** Returns `undefined` for a style that was never rated. */
  averageScoreForStyle(style: WineStyle): number | undefined {
    const { classic, modern } = this.ratingOf(style) ?? {};
    if (classic === undefined || modern === undefined) return undefined;
    // `Math.ceil` returns -0 for -0.5. Adding 0 turns that into 0.
    return Math.ceil((classic + modern) / 2) + 0;
  }
}
