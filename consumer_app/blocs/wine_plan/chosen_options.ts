import { WinePlanFrequency } from '../../model/wine_plan/wine_plan_frequency';
import { WinePlanOptionForm } from '../../model/wine_plan/wine_plan_option_form';
import { WinePlanSize } from '../../model/wine_plan/wine_plan_size';
import { WinePlanTier } from '../../model/wine_plan/wine_plan_tier';
import type { WinePlanChoices } from '../events/bloc_wine_plan_event';

/** A copy. Each choice keeps the rest of its record, since the back end goes by the ids. */
export function formWith(
  form: WinePlanOptionForm | undefined,
  { caseSizeId, frequencyId, tierId }: WinePlanChoices,
): WinePlanOptionForm {
  const choose = <T>(Option: new () => T, chosen: T | undefined, id: number | undefined) =>
    id === undefined ? chosen : Object.assign(new Option() as object, chosen, { id });
  return Object.assign(new WinePlanOptionForm(), form, {
    winePlanCaseSize: choose(WinePlanSize, form?.winePlanCaseSize, caseSizeId),
    winePlanFrequencies: choose(WinePlanFrequency, form?.winePlanFrequencies, frequencyId),
    winePlanTier: choose(WinePlanTier, form?.winePlanTier, tierId),
  });
}

export const hasSameChoices = (one: WinePlanOptionForm | undefined, other: WinePlanOptionForm) =>
  one?.winePlanCaseSize?.id === other.winePlanCaseSize?.id &&
  one?.winePlanFrequencies?.id === other.winePlanFrequencies?.id &&
  one?.winePlanTier?.id === other.winePlanTier?.id;
