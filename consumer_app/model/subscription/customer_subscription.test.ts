import { AppRegion, productionConfig } from '../../app_config';
import { RegionService } from '../../services/region_service';
import { CustomerSubscription } from './customer_subscription';
import { SubscriptionsResponse } from './subscriptions_response';

beforeAll(() => RegionService.create(() => productionConfig));

const family = (name: string) => ({ mobileProduct: { productFamily: { name } } });
const reserve = { subscriptionName: 'RESERVE' };

test.each<[object, kind: string, name: string | undefined]>([
  [{ ...reserve, productName: 'Malbec 2024', ...family('Malbec') }, 'stelvo', 'Malbec 2024'],
  [{ ...reserve, ...family('Malbec') }, 'stelvo', 'Malbec'],
  [{ subscriptionName: 'My Stelvo wines' }, 'stelvo', 'My Stelvo wines'],
  [{ subscriptionName: 'The VELLARA club', ...family('Vellara') }, 'vellara', 'Vellara'],
  [{ subscriptionName: 'WineCellaro' }, 'cellaro', 'Wine Cellaro'],
  [{ subscriptionName: 'WineCellaro Plus' }, '', 'WineCellaro Plus'],
  [{ subscriptionName: 'Old club', ...family('Wine Cellaro') }, 'cellaro', 'Wine Cellaro'],
  [{ subscriptionName: '', productName: 'Twelve' }, '', ''],
  [{ productName: 'Twelve' }, '', 'Twelve'],
  [{}, '', undefined],
])('finds the kind and name of the subscription %j', (json, kind, name) => {
  const subscription = CustomerSubscription.fromJson(json);
  const { isStelvo, isUkVellara, isWineCellaro } = subscription;
  const kinds = { stelvo: isStelvo, vellara: isUkVellara, cellaro: isWineCellaro };
  expect(kinds).toEqual({
    stelvo: kind === 'stelvo',
    vellara: kind === 'vellara',
    cellaro: kind === 'cellaro',
  });
  expect(subscription.friendlySubscriptionName).toBe(name);
  expect(subscription.isVellaraUk(AppRegion.usa)).toBe(false);
});

const [reds, whites] = [{ id: 1 }, { id: 2 }];

test.each([
  [[2, 4], 6, "You've assigned all 6 bottles!", true],
  [[2, 2], 6, "You've got 2 bottles left to assign.", false],
  [[4, 4], 6, "You've got 2 too many bottles.", false],
  [[4, 4], 8, "You've assigned all 8 bottles!", true],
  [[], 6, "You've got 6 bottles left to assign.", false],
])(
  'checks whether the bottles of red and white wine (%j) add up to a case of %i',
  (split, caseSize, message, isComplete) => {
    const subscription = CustomerSubscription.fromJson({
      quantity: 6,
      customerSubscriptionDefinedSplitTypes: split.map((quantity, index) => ({
        quantity,
        definedSplitType: [reds, whites][index],
      })),
    });
    const quantity = caseSize === 6 ? undefined : caseSize;
    expect(subscription.getCaseSplitStatus(false, quantity)).toEqual({ message, isComplete });
    expect(subscription.getCaseSplitStatus(true, quantity).isComplete).toBe(
      isComplete || split.length === 0,
    );
  },
);

test('changes the number of bottles of each type of wine, but never below 0', () => {
  const subscription = CustomerSubscription.fromJson({
    customerSubscriptionDefinedSplitTypes: [{ quantity: 1, definedSplitType: reds }],
  });
  const [red, white] = [reds, whites].map((type) => ({ ...type }) as never);
  for (let tap = 0; tap < 2; tap++) subscription.decrementSplitTypeQuantity(red!);
  subscription.decrementSplitTypeQuantity(white!);
  subscription.incrementSplitTypeQuantity(white!);
  expect([red, white].map((type) => subscription.quantityForSplitType(type!))).toEqual([0, 1]);
});

test('lists active subscriptions and active reservations separately', () => {
  const response = SubscriptionsResponse.fromJson({
    customerSubscriptionList: [
      { id: 1, subscriptionId: 3, statusCode: 'Cancelled', subscriptionName: 'WineCellaro' },
      { id: 2, subscriptionId: 3, statusCode: 'Active', subscriptionName: 'WineCellaro' },
      { id: 3, subscriptionId: 7, statusCode: 'Active', subscriptionName: 'Stelvo' },
      { id: 4, subscriptionId: 5, statusCode: 'Active', subscriptionName: 'Vellara' },
    ],
  });
  const ids = (found: CustomerSubscription[] | undefined) => found?.map(({ id }) => id);
  expect(ids(response.activeSubscriptionList)).toEqual([2, 4]);
  expect(ids(response.activeStelvoSubscriptionList)).toEqual([3]);
  expect(ids(response.vellaraSubscriptionList)).toEqual([4]);
  expect(ids(response.wineCellaroSubscriptionList)).toEqual([2]);
  expect(response.firstSubscriptionWithId(3)?.id).toBe(2);
  expect(new SubscriptionsResponse().activeSubscriptionList).toBeUndefined();
});
