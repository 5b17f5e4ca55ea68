import type { WinePlan } from '../subscriptions/wine_plan.ts';

const plan = (statusCode: WinePlan['statusCode'], dueIn: number): WinePlan => ({
  sizeId: 2,
  frequencyId: 2,
  tierId: 2,
  typeId: 1,
  price: 139.99,
  statusCode,
  dueIn,
});

/** Each customer's wine plan, by the customer's `urlString`. */
export const seedWinePlans: Record<string, WinePlan> = {
  'emma-harding': plan('a', 18),
  'ravi-chandrasekaran': {
    ...plan('p', 8),
    sizeId: 3,
    tierId: 3,
    price: 289.5,
    keepsDateFromSkips: true,
  },
  'margaret-pell': { ...plan('x', 6), sizeId: 1, frequencyId: 1, tierId: 1, price: 54.99 },
};
