import { installErrorHandler } from '../shared/error_reporter';
import { scriptedBackEnd, someCaller } from '../testing/back_end';
import { OrderConfService } from './order_conf_service';

beforeAll(() => installErrorHandler(() => {}));

type Texts = readonly (readonly [name: string, labelText: string | null])[];

const page = (texts: Texts, fields: object = {}) => ({
  data: {
    ...fields,
    objects: texts.map(([name, labelText]) => ({ name, labelText, objectType: 's' })),
  },
});

const firstPageRequest =
  'GET content/assortment?contentPath=order-confirmation%2Fsignup-case-mgm-invite.html&orderId=5';
const otherPageRequest = 'GET content/assortment?contentPath=other.html&orderId=5';

const fetchRule = async (response: object, otherResponse = page([])) => {
  const { reports } = scriptedBackEnd({
    [firstPageRequest]: response,
    [otherPageRequest]: otherResponse,
  });
  const rule = await OrderConfService.instance().fetchOrderConfRule(5, someCaller);
  expect(reports).toEqual([]);
  return { ...rule, type: rule.type.replace('OrderConfRuleType.', '') };
};

const none = { type: 'None' };
const optIn = { type: 'CommsPrefOptIn' };
const brasko = { contentPath: 'content/confirmation/subscriptions/brasko/app.html' };
const club = { upsellTemplate: 'CaseSvoUpsellTemplate.Brasko', productIdentifier: 1234 };

test.each<[string, object, object]>([
  ['a missing page', { status: 404 }, none],
  ['an unreadable response', { body: '<html>' }, none],
  ['a failed request', { status: 500 }, none],
  ['a page without an offer', page([['greeting', 'Hello']]), none],
  [
    'the opt-in',
    page([
      ['upsellSubscriptionCode', 'VELLARA'],
      ['commsPrefOptIn', ''],
    ]),
    optIn,
  ],
  [
    'Wine Cellaro',
    page([['upsellSubscriptionCode', 'WINE_CELLARO']]),
    { type: 'WineCellaroUpsell' },
  ],
  [
    'amounts in any order',
    page([
      ['paymentAmount1', '15'],
      ['paymentAmountX', '9'],
      ['paymentAmount0', '10.5'],
      ['paymentAmount2', 'lots'],
    ]),
    { type: 'IncreaseSorvinPaymentAmount', amounts: [10.5, 15] },
  ],
  [
    'amounts that do not begin at 0',
    page([
      ['paymentAmount1', '10'],
      ['paymentAmount2', '15'],
      ['paymentAmount3', '20'],
    ]),
    { type: 'IncreaseSorvinPaymentAmount', amounts: [10, 15] },
  ],
  [
    'an amount without a text',
    page([
      ['paymentAmount0', null],
      ['commsPrefOptIn', ''],
    ]),
    none,
  ],
  [
    'a case club',
    page(
      [
        ['productIdentifier', '1234'],
        ['productName', 'Brasko'],
        ['subscriptionId', '56'],
      ],
      brasko,
    ),
    {
      type: 'CaseSvoUpsell',
      upsellProduct: { ...club, productName: 'Brasko', subscriptionId: 56 },
    },
  ],
  [
    'a case club by its template',
    page([['productIdentifier', '1234']], { contentPath: 'x', templateName: brasko.contentPath }),
    { type: 'CaseSvoUpsell', upsellProduct: club },
  ],
  ['a case club without a case', page([['productIdentifier', 'none']], brasko), none],
  [
    'a reservation, even on the page of a case club',
    page([['productIdentifier', '1234']], {
      ...brasko,
      data: { subscriptions: [{ product: { id: 7 }, subscription: { subscriptionId: 1 } }] },
    }),
    {
      type: 'SvoUpsell',
      product: expect.objectContaining({ id: 7 }),
      subscription: { subscriptionId: 1 },
    },
  ],
])('returns what to offer after an order if the back end returns %s', async (_, response, rule) => {
  expect(await fetchRule(response)).toEqual(rule);
});

test.each([
  ['has an offer', page([['commsPrefOptIn', '']]), optIn],
  ['redirects to itself, which returns no offer', page([['redirectPath', 'other.html']]), none],
])('follows the redirect to a page that %s', async (_, target, rule) => {
  expect(
    await fetchRule(
      page([
        ['redirectPath', 'other.html'],
        ['commsPrefOptIn', ''],
      ]),
      target,
    ),
  ).toEqual(rule);
});
