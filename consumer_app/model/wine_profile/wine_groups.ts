import { capitalName } from '../../shared/capital_name';
import { int, jsonModel, record } from '../../shared/json_model';

/**
 * How much the customer likes one style, from -1 (hates it) to 2 (loves it). `classic` rates its wines from the Old
 * World, `modern` those from the New World.
 */
export class WineStyleRating extends jsonModel({ classic: int, modern: int }, capitalName) {}

const rating = record(() => WineStyleRating);

export class RedWineGroup extends jsonModel(
  { redBig: rating, redFruity: rating, redSmooth: rating },
  capitalName,
) {}

export class WhiteWineGroup extends jsonModel(
  { whiteCrisp: rating, whiteFruity: rating, whiteRich: rating, whiteSweet: rating },
  capitalName,
) {}

export class RoseWineGroup extends jsonModel({ rose: rating }, capitalName) {}

export class SparklingWineGroup extends jsonModel({ sparkling: rating }, capitalName) {}

export class DessertFortifiedWineGroup extends jsonModel(
  { dessertFortified: rating },
  capitalName,
) {}
