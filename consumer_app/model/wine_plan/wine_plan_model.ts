import { jsonModel, record } from '../../shared/json_model';
import { WinePlanBatch } from './wine_plan_batch';
import { WinePlanBatchAssortment } from './wine_plan_batch_assortment';
import { WinePlanContainer } from './wine_plan_container';
import type { WinePlanFrequency } from './wine_plan_frequency';
import { WinePlanOptionForm } from './wine_plan_option_form';
import type { WinePlanSize } from './wine_plan_size';
import type { WinePlanTier } from './wine_plan_tier';

interface Option {
  id?: number;
}

const findOption = <T extends Option>(
  options: readonly T[] | undefined,
  selected: Option | undefined,
) => selected && options?.find(({ id }) => id === selected.id);

/**
 * A wine plan: an older type of subscription, whose cases depend on a type of wine, a size, a frequency and a price
 * range.
 */
export class WinePlanModel extends jsonModel({
  batchAssortment: record(() => WinePlanBatchAssortment),
  container: record(() => WinePlanContainer),
  optionForm: record(() => WinePlanOptionForm),
  nextBatch: record(() => WinePlanBatch),
}) {
  get tier(): WinePlanTier | undefined {
    return findOption(this.container?.allTiers, this.optionForm?.winePlanTier);
  }

  get frequency(): WinePlanFrequency | undefined {
    return findOption(this.container?.allFrequencies, this.optionForm?.winePlanFrequencies);
  }

  get caseSize(): WinePlanSize | undefined {
    return findOption(this.container?.allCaseSizes, this.optionForm?.winePlanCaseSize);
  }
}
