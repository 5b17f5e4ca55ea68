import { SubscriptionWinesResponse } from '../../../consumer_app/model/subscription/subscription_wines_response.ts';
import { misfits } from '../../testing/misfits.ts';
import { visitor } from '../../testing/visitor.ts';

test.each(['emma.harding', 'ravi.chandrasekaran', 'margaret.pell', 'priya.nair', 'hamish.rennie'])(
  'the app can read every next case of %s, and each belongs to its subscription',
  async (name) => {
    const { get } = await visitor(`${name}@example.com`);
    const { customerSubscriptionList } = await get('account/subscriptions');
    const found: string[] = [];
    for (const { id } of customerSubscriptionList) {
      const nextCase = await get(`v2/account/subscriptions/${id}/wines`);
      expect(nextCase.customerSubscription.id).toBe(id);
      found.push(...misfits(nextCase, SubscriptionWinesResponse, String(id)));
    }
    expect(found).toEqual([]);
  },
);

test('a reserved wine names the subscription that the customer finds in the list', async () => {
  const { get } = await visitor();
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
