import { productionConfig } from '../../../consumer_app/app_config.ts';
import { SubscriptionWinesResponse } from '../../../consumer_app/model/subscription/subscription_wines_response.ts';
import { FormatService } from '../../../consumer_app/services/format_service.ts';
import { schemaMismatches } from '../../testing/schema_mismatches.ts';
import { signInClient } from '../../testing/sign_in_client.ts';
import { monthOf } from '../records/dates.ts';

test.each(['emma.harding', 'ravi.chandrasekaran', 'margaret.pell', 'priya.nair', 'hamish.rennie'])(
  "returns the next case of each of %s's subscriptions in the form that the app expects",
  async (name) => {
    const { get } = await signInClient(`${name}@example.com`);
    const { customerSubscriptionList } = await get('account/subscriptions');
    const mismatches: string[] = [];
    for (const { id } of customerSubscriptionList) {
      const nextCase = await get(`v2/account/subscriptions/${id}/wines`);
      expect(nextCase.customerSubscription.id).toBe(id);
      mismatches.push(...schemaMismatches(nextCase, SubscriptionWinesResponse, String(id)));
    }
    expect(mismatches).toEqual([]);
  },
);

test('returns a reservation with the wine, with the payment card and in the list of subscriptions', async () => {
  const { get } = await signInClient();
  const { product } = await get('wines/wine-reserved');
  const { customerSubscriptionList, creditCards } = await get('account/subscriptions');
  const [{ id }] = product.mobileCustomerSubscriptions;
  expect(customerSubscriptionList).toContainEqual(
    expect.objectContaining({ id, productName: product.name, statusCode: 'Active' }),
  );
  expect(creditCards[0].linkedCustomerSubscriptions).toContainEqual(
    expect.objectContaining({ id }),
  );
});

test.each([
  ['Wine Cellaro', 'emma.harding', 880_001, 24, 84],
  ['a club', 'ravi.chandrasekaran', 881_006, 40, 131],
])(
  'delays the next case of %s by one interval when the case is skipped, and restores the date when the skip is undone',
  async (_, name, id, days, laterDays) => {
    FormatService.create(() => productionConfig.region);
    const { get, send } = await signInClient(`${name}@example.com`);
    const dueDate = async () => {
      const nextCase = await get(`v2/account/subscriptions/${id}/wines`);
      return SubscriptionWinesResponse.fromJson(nextCase).formattedNextOrderDueDate;
    };
    const change = async (action: string) => {
      const { customerSubscriptionList: all } = await get('account/subscriptions');
      const { updateRequest } = all.find((each: { id: number }) => each.id === id);
      await send('POST', `account/${action}-customer-subscription`, JSON.stringify(updateRequest));
    };
    await change('unskip');
    const first = await dueDate();
    await change('skip');
    const second = await dueDate();
    await change('unskip');
    expect([first, second, await dueDate()]).toEqual([days, laterDays, days].map(monthOf));
  },
);
