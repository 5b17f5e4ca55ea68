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

const chosenOf = <T extends Option>(all: readonly T[] | undefined, choice: Option | undefined) =>
  choice && all?.find(({ id }) => id === choice.id);

/** A wine plan: an older type of subscription, whose cases depend on a size, a frequency and a price range. */
export class WinePlanModel extends jsonModel({
  batchAssortment: record(() => WinePlanBatchAssortment),
  container: record(() => WinePlanContainer),
  optionForm: record(() => WinePlanOptionForm),
  nextBatch: record(() => WinePlanBatch),
}) {
  get tier(): WinePlanTier | undefined {
    return chosenOf(this.container?.allTiers, this.optionForm?.winePlanTier);
  }

  get frequency(): WinePlanFrequency | undefined {
    return chosenOf(this.container?.allFrequencies, this.optionForm?.winePlanFrequencies);
  }

  get caseSize(): WinePlanSize | undefined {
    return chosenOf(this.container?.allCaseSizes, this.optionForm?.winePlanCaseSize);
  }
}
