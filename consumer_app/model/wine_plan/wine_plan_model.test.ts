import { WinePlanBatchAssortment, WinePlanStatus } from './wine_plan_batch_assortment';
import { WinePlanModel } from './wine_plan_model';

test.each([
  ['P', WinePlanStatus.pendingFulfilment],
  ['a', WinePlanStatus.active],
  ['X', WinePlanStatus.disabled],
  ['pa', WinePlanStatus.other],
  [undefined, WinePlanStatus.other],
])('parses the status letter "%s" of a wine plan', (statusCode, status) => {
  expect(WinePlanBatchAssortment.fromJson({ statusCode }).winePlanStatus).toBe(status);
});

test("finds the customer's price range and frequency among the options of a wine plan", () => {
  const container = {
    allTiers: [{ id: 1 }, { id: 2, name: 'FINE' }, { id: 3, name: 'fine' }],
    allFrequencies: [{ id: 1, frequency: 1 }],
  };
  const optionForm = { winePlanTier: { id: 2 }, winePlanFrequencies: { id: 1 } };
  const plan = WinePlanModel.fromJson({ container, optionForm });
  expect([plan.tier?.tierText, plan.frequency?.frequencyText, plan.caseSize]).toEqual([
    'Over £15',
    'Monthly',
    undefined,
  ]);
  expect(plan.container?.allTiers?.map(({ tierText }) => tierText)).toEqual([
    '£7-£10',
    'Over £15',
    '£7-£10',
  ]);
  expect(WinePlanModel.fromJson({ container }).tier).toBeUndefined();
});
