import { WineStyleService } from '../../services/wine_style_service';
import { date, jsonModel, list, num, record, text } from '../../shared/json_model';
import { Product } from '../product/product';
import type { WineStyle } from '../wine_profile/wine_style';
import { WinePlanBatchAssortment } from './wine_plan_batch_assortment';
import { WinePlanFrequency } from './wine_plan_frequency';
import { WinePlanSize } from './wine_plan_size';
import { WinePlanTier } from './wine_plan_tier';
import { WinePlanType } from './wine_plan_type';

class WinePlanDetail extends jsonModel({
  date,
  frequency: record(() => WinePlanFrequency),
  price: num,
  size: record(() => WinePlanSize),
  tier: record(() => WinePlanTier),
  type: record(() => WinePlanType),
}) {}

/** The current case of a wine plan. Wine plans are an older type of subscription. */
export class WinePlan extends jsonModel({
  winePlanDetail: record(() => WinePlanDetail),
  editableStatusCode: text,
  mobileProducts: list(record(() => Product)),
}) {
  /** Returns the number of wines of each style, in the order in which the styles first appear. */
  buildCaseOverview(): Map<WineStyle, number> | undefined {
    if (!this.mobileProducts) return undefined;
    const counts = new Map<WineStyle, number>();
    for (const { wineStyle } of this.mobileProducts) {
      const style = WineStyleService.instance().styleFromParam(wineStyle);
      counts.set(style, (counts.get(style) ?? 0) + 1);
    }
    return counts;
  }
}

/** The products that can replace a wine in the current case. */
export class WinePlanSwapOptions extends jsonModel({
  productList: list(record(() => Product)),
  winePlanBatchAssortment: record(() => WinePlanBatchAssortment),
}) {}
