import { SubscriptionPricePoint } from '../model/subscription/subscription_price_point';
import { SubscriptionSplitType } from '../model/subscription/subscription_split_type';
import type { HttpRequest } from '../shared/http_client';
import { scriptedBackEnd, someCaller } from '../testing/back_end';
import { FirstCaseService } from './first_case_service';

const service = FirstCaseService.instance();

test.each([
  [5, undefined, { priceGroup: 'LOW' }],
  [8, undefined, { priceGroup: 'SUPER_HIGH' }],
  [3, { RED: 4, WHITE: 2 }, { priceGroup: 'MEDIUM', caseSplit: { RED: 4, WHITE: 2 } }],
])('requests a first case at price point %i with the bottles %j', async (id, split, expected) => {
  let body: unknown;
  const prices = [0, 5, 0, 7];
  scriptedBackEnd({
    'POST v1/dynamic-customer-case.json': (request: HttpRequest) => {
      body = JSON.parse(String(request.body));
      return {
        data: {
          data: prices.map((promotionalPrice, quantity) => ({ promotionalPrice, quantity })),
        },
      };
    },
  });
  const caseSplit =
    split &&
    Object.entries(split).map(([code, quantity]) =>
      SubscriptionSplitType.fromJson({ quantity, definedSplitType: { code } }),
    );
  const firstCaseRequest = {
    caseSize: 6,
    pricePoint: new SubscriptionPricePoint({ id }),
    productId: 77,
    ...(caseSplit && { caseSplit }),
  };
  const firstCase = await service.fetchFirstCase(firstCaseRequest, someCaller);
  expect(body).toEqual({
    caseSize: 6,
    productId: 77,
    subscriptionCode: 'WINE_CELLARO',
    ...expected,
  });
  expect(firstCase?.data?.map(({ quantity }) => quantity)).toEqual([0, 2, 1, 3]);
});

test.each([400, 800])(
  "shows the app's own message if the back end can't build a first case (response code %i)",
  async (code) => {
    const { reports } = scriptedBackEnd({
      'POST v1/dynamic-customer-case.json': { status: code, message: 'No such case', data: {} },
    });
    const firstCaseRequest = { caseSize: 6, pricePoint: undefined, productId: 77 };
    expect(await service.fetchFirstCase(firstCaseRequest, someCaller)).toBeUndefined();
    expect(reports).toMatchObject([{ error: expect.stringMatching(/^Sorry, we couldn't build/) }]);
    expect(reports).toHaveProperty('0.request', {});
  },
);

test.each([
  [6, 11],
  [12, 22],
])('returns the product id for a first case of %i bottles: %i', async (caseSize, productId) => {
  const page = [
    { name: 'dynamicProduct', objectId: 22 },
    { name: 'caseSize6', objectId: 11 },
  ];
  scriptedBackEnd({ 'GET content/assortment': { data: { objects: page } } });
  expect(await service.fetchWineCellaroFirstCaseProductId(caseSize, someCaller)).toBe(productId);
});
