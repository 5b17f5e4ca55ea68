import { jsonModel, record } from '../../shared/json_model';
import { WinePlanFrequency } from './wine_plan_frequency';
import { WinePlanSize } from './wine_plan_size';
import { WinePlanTier } from './wine_plan_tier';
import { WinePlanType } from './wine_plan_type';

/** The options that the customer has chosen for a wine plan. */
export class WinePlanOptionForm extends jsonModel({
  winePlanCaseSize: record(() => WinePlanSize),
  winePlanFrequencies: record(() => WinePlanFrequency),
  winePlanTier: record(() => WinePlanTier),
  winePlanType: record(() => WinePlanType),
}) {}
