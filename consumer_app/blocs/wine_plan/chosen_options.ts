import { WinePlanFrequency } from '../../model/wine_plan/wine_plan_frequency';
import { WinePlanOptionForm } from '../../model/wine_plan/wine_plan_option_form';
import { WinePlanSize } from '../../model/wine_plan/wine_plan_size';
import { WinePlanTier } from '../../model/wine_plan/wine_plan_tier';
import type { WinePlanChoices } from '../events/bloc_wine_plan_event';

/**
 * Returns a copy of the plan's options with the ids that the customer has chosen. Only the ids matter: the names in the
 * copy are still those of the previous options.
 */
export function formWith(
  form: WinePlanOptionForm | undefined,
  { caseSizeId, frequencyId, tierId }: WinePlanChoices,
): WinePlanOptionForm {
  const withId = <T>(Option: new () => T, current: T | undefined, id: number | undefined) =>
    id === undefined ? current : Object.assign(new Option() as object, current, { id });
  return Object.assign(new WinePlanOptionForm(), form, {
    winePlanCaseSize: withId(WinePlanSize, form?.winePlanCaseSize, caseSizeId),
    winePlanFrequencies: withId(WinePlanFrequency, form?.winePlanFrequencies, frequencyId),
    winePlanTier: withId(WinePlanTier, form?.winePlanTier, tierId),
  });
}

/** True if the plan already has all options that the customer has chosen. */
export const hasChoices = (
  form: WinePlanOptionForm | undefined,
  { caseSizeId, frequencyId, tierId }: WinePlanChoices,
): boolean =>
  (caseSizeId ?? form?.winePlanCaseSize?.id) === form?.winePlanCaseSize?.id &&
  (frequencyId ?? form?.winePlanFrequencies?.id) === form?.winePlanFrequencies?.id &&
  (tierId ?? form?.winePlanTier?.id) === form?.winePlanTier?.id;
