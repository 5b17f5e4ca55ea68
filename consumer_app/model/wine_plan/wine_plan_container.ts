import { jsonModel, list, record } from '../../shared/json_model';
import { WinePlanFrequency } from './wine_plan_frequency';
import { WinePlanPrice } from './wine_plan_price';
import { WinePlanSize } from './wine_plan_size';
import { WinePlanTier } from './wine_plan_tier';
import { WinePlanType } from './wine_plan_type';

/** The options to choose from for a wine plan. */
export class WinePlanContainer extends jsonModel({
  allCaseSizes: list(record(() => WinePlanSize)),
  allFrequencies: list(record(() => WinePlanFrequency)),
  allTiers: list(record(() => WinePlanTier)),
  allTypes: list(record(() => WinePlanType)),
  price: record(() => WinePlanPrice),
}) {}
