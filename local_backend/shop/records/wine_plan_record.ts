import type { WinePlan } from '../subscriptions/wine_plan.ts';
import { wineplanOptions } from '../subscriptions/wine_plan.ts';
import { daysFromNow } from './dates.ts';

const { frequencies, sizes, tiers, types } = wineplanOptions;

const inOrder = <T extends { id: number }>(options: readonly T[]) =>
  options.map((option) => ({ ...option, priority: option.id }));

const chosen = <T extends { id: number }>(options: readonly T[], id: number) =>
  inOrder(options).find((option) => option.id === id);

const statusNames = { p: 'Pending', a: 'Active', x: 'Closed' };

export function winePlanRecord(plan: WinePlan) {
  const { dueIn, statusCode } = plan;
  return {
    batchAssortment: {
      id: 4100,
      statusCode,
      statusCodeDescription: statusNames[statusCode],
      caseCutOffDate: daysFromNow(dueIn - 5),
      assortment: { id: 9100 },
    },
    container: {
      allCaseSizes: inOrder(sizes),
      allFrequencies: inOrder(frequencies),
      allTiers: inOrder(tiers),
      allTypes: inOrder(types),
      price: { price: plan.price },
    },
    optionForm: {
      winePlanCaseSize: chosen(sizes, plan.sizeId),
      winePlanFrequencies: chosen(frequencies, plan.frequencyId),
      winePlanTier: chosen(tiers, plan.tierId),
      winePlanType: chosen(types, plan.typeId),
    },
    nextBatch: winePlanBatchRecord(plan),
  };
}

export const winePlanBatchRecord = ({ dueIn, skips = 0 }: WinePlan) => ({
  id: 4101 + skips,
  name: 'Next case',
  batchDate: daysFromNow(dueIn),
  cutOffDate: daysFromNow(dueIn - 5),
});
