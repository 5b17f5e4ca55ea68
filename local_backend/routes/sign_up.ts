import { ok, refused } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';
import { firstCaseCart, firstCaseRecord } from '../shop/records/first_case_record.ts';
import { splitTypesOf } from '../shop/records/subscription_record.ts';
import { buildFirstCase, productOfCase } from '../shop/subscriptions/first_case.ts';
import type { FirstCaseRequest } from '../shop/subscriptions/first_case.ts';
import { wineCellaro } from '../shop/subscriptions/offers.ts';
import { signUp } from '../shop/subscriptions/sign_up.ts';

const priceGroups: Record<string, number | undefined> = {
  LOW: 5,
  MEDIUM: 6,
  HIGH: 7,
  SUPER_HIGH: 8,
};

export const signUpRoutes = [
  route('POST', 'v1/dynamic-customer-case', ({ call, customer, shop }) => {
    const request = parseFirstCaseRequest(jsonOf(call));
    if (typeof request === 'string') return refused(400, request);
    const firstCase = buildFirstCase(request, customer, shop.catalogue);
    if (!firstCase) return refused(400, 'There are no such wines at this price.');
    customer.firstCase = firstCase;
    return ok(firstCaseRecord(firstCase, customer));
  }),

  route('POST', 'customer/temporary-cart', ({ call, customer }) => {
    const { addressId, items } = jsonOf(call);
    const { firstCase } = customer;
    const [{ productId }] = (items ?? [{}]) as [{ productId?: number }];
    if (!firstCase || firstCase.productId !== productId) {
      return refused(404, 'There is no such case.');
    }
    const address = customer.addresses.find(({ id }) => String(id) === addressId);
    if (addressId !== undefined && !address) return refused(404, 'There is no such address.');
    return ok(firstCaseCart(firstCase, customer, address));
  }),

  route('POST', 'customer/subscriptions', ({ call, customer, shop }) => {
    const body = jsonOf(call);
    const { id } = signUp(customer, shop, body);
    return ok({ productId: Number(body['productId']) || null, customerSubscriptionId: id });
  }),
];

/**
 * Parses a request for the first case of a subscription. Returns an error message if the shop doesn't offer such a
 * case.
 */
function parseFirstCaseRequest(body: Record<string, unknown>): FirstCaseRequest | string {
  const { caseSize, caseSplit, priceGroup, productId } = body;
  const bottles = Number(caseSize);
  const pricePointId = priceGroups[String(priceGroup)];
  if (body['subscriptionCode'] !== wineCellaro.code || productId !== productOfCase(bottles)) {
    return 'This case is not on offer.';
  }
  if (!wineCellaro.quantities.includes(bottles)) return 'There are no cases of this size.';
  if (pricePointId === undefined) return 'There are no cases at this price.';
  if (caseSplit === undefined) return { bottles, pricePointId };

  const kinds = new Map(
    splitTypesOf(wineCellaro).map(({ code, description }) => [code, description]),
  );
  const entries = Object.entries(caseSplit ?? {}) as [string, unknown][];
  const isValidSplit = entries.every(
    ([code, count]) => kinds.has(code) && Number.isInteger(count) && Number(count) >= 0,
  );
  const total = entries.reduce((sum, [, count]) => sum + Number(count), 0);
  if (!isValidSplit || total !== bottles) return `This does not make ${bottles} bottles.`;
  const split = Object.fromEntries(
    entries.map(([code, count]) => [kinds.get(code)!, Number(count)]),
  );
  return { bottles, pricePointId, split };
}
