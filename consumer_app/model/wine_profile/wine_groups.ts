import { toConstantCase } from '../../shared/to_constant_case';
import { int, jsonModel, record } from '../../shared/json_model';

/**
 * How much the customer likes the wines of one style, from -1 (hates them) to 2 (loves them). `classic` and `modern`
 * rate its two variants: for reds and whites the Old and the New World, for sparkling wines Champagne and Prosecco.
 */
export class WineStyleRating extends jsonModel({ classic: int, modern: int }, toConstantCase) {}

const rating = record(() => WineStyleRating);

export class RedWineGroup extends jsonModel(
  { redBig: rating, redFruity: rating, redSmooth: rating },
  toConstantCase,
) {}

export class WhiteWineGroup extends jsonModel(
  { whiteCrisp: rating, whiteFruity: rating, whiteRich: rating, whiteSweet: rating },
  toConstantCase,
) {}

export class RoseWineGroup extends jsonModel({ rose: rating }, toConstantCase) {}

export class SparklingWineGroup extends jsonModel({ sparkling: rating }, toConstantCase) {}

export class DessertFortifiedWineGroup extends jsonModel(
  { dessertFortified: rating },
  toConstantCase,
) {}
