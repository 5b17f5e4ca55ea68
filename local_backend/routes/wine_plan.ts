import { Refusal, ok, refused } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';
import type { CustomerState } from '../shop/customer_state.ts';
import { productRecord } from '../shop/records/product_record.ts';
import { winePlanBatchRecord, winePlanRecord } from '../shop/records/wine_plan_record.ts';
import {
  skipWinePlan,
  swapWine,
  winePlanCase,
  winePlanSwaps,
  wineplanOptions,
} from '../shop/subscriptions/wine_plan.ts';
import type { WinePlan } from '../shop/subscriptions/wine_plan.ts';

function planOf({ winePlan }: CustomerState): WinePlan {
  if (!winePlan) throw new Refusal(refused(404, 'You have no wine plan.'));
  return winePlan;
}

const tooLate = refused(400, 'This case cannot be changed any more.');

export const winePlanRoutes = [
  route('GET', 'v1/customer/wineplan/model', ({ customer }) =>
    ok(customer.winePlan ? winePlanRecord(customer.winePlan) : {}),
  ),

  route('GET', 'v1/customer/wineplan/case', ({ customer, shop }) => {
    const plan = planOf(customer);
    const { container, nextBatch, optionForm } = winePlanRecord(plan);
    return ok({
      winePlanDetail: {
        date: nextBatch.batchDate,
        price: container.price.price,
        frequency: optionForm.winePlanFrequencies,
        size: optionForm.winePlanCaseSize,
        tier: optionForm.winePlanTier,
        type: optionForm.winePlanType,
      },
      editableStatusCode: plan.statusCode === 'x' ? 'L' : 'E',
      mobileProducts: winePlanCase(plan, shop.catalogue).map((item) => ({
        ...productRecord(item, customer),
        quantity: 2,
      })),
    });
  }),

  route('GET', 'v1/customer/wineplan/case/products/{id}/swap', ({ customer, shop }) => {
    const plan = planOf(customer);
    return ok({
      productList: winePlanSwaps(plan, shop.catalogue).map((item) => productRecord(item, customer)),
      winePlanBatchAssortment: winePlanRecord(plan).batchAssortment,
    });
  }),

  route('POST', 'v1/customer/wineplan/case/products/{id}/swap', ({ call, customer, shop }) => {
    const { newProductId, oldProductId } = jsonOf(call);
    const plan = planOf(customer);
    return swapWine(plan, shop.catalogue, oldProductId, newProductId) ? ok() : tooLate;
  }),

  route('POST', 'v1/customer/wineplan/options', ({ call, customer }) => {
    const plan = planOf(customer);
    const { frequencies, sizes, tiers, types } = wineplanOptions;
    const form = jsonOf(call) as Record<string, { id?: number } | null>;
    const chosen = (all: readonly { id: number }[], name: string) =>
      all.find(({ id }) => id === form[name]?.id)?.id;
    const sizeId = chosen(sizes, 'winePlanCaseSize');
    const frequencyId = chosen(frequencies, 'winePlanFrequencies');
    const tierId = chosen(tiers, 'winePlanTier');
    const typeId = chosen(types, 'winePlanType');
    if (!sizeId || !frequencyId || !tierId || !typeId) return refused(400, 'This is not on offer.');
    Object.assign(plan, { sizeId, frequencyId, tierId, typeId });
    return ok();
  }),

  route('POST', 'v1/customer/wineplan/case/skip', ({ customer }) => {
    const plan = planOf(customer);
    if (plan.statusCode === 'x') return tooLate;
    skipWinePlan(plan);
    return ok(plan.keepsDateFromSkips ? {} : { winePlanBatch: winePlanBatchRecord(plan) });
  }),

  route('POST', 'v1/customer/wineplan/cancel', ({ customer }) => {
    planOf(customer);
    customer.winePlan = undefined;
    return ok();
  }),
];
