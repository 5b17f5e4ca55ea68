import { installErrorHandler } from '../shared/error_reporter';
import { scriptedBackEnd, someCaller } from '../testing/back_end';
import { OrderConfService } from './order_conf_service';

beforeAll(() => installErrorHandler(() => {}));

type Texts = readonly (readonly [name: string, labelText: string | null])[];

const page = (texts: Texts, more: object = {}) => ({
  data: {
    ...more,
    objects: texts.map(([name, labelText]) => ({ name, labelText, objectType: 's' })),
  },
});

const first =
  'GET content/assortment?contentPath=order-confirmation%2Fsignup-case-mgm-invite.html&orderId=5';
const other = 'GET content/assortment?contentPath=other.html&orderId=5';

const typeOf = async (reply: object, otherReply = page([])) => {
  const { reports } = scriptedBackEnd({ [first]: reply, [other]: otherReply });
  const rule = await OrderConfService.instance().fetchOrderConfRule(5, someCaller);
  expect(reports).toEqual([]);
  return { ...rule, type: rule.type.replace('OrderConfRuleType.', '') };
};

const none = { type: 'None' };
const optIn = { type: 'CommsPrefOptIn' };
const brasko = { contentPath: 'content/confirmation/subscriptions/brasko/app.html' };
const club = { upsellTemplate: 'CaseSvoUpsellTemplate.Brasko', productIdentifier: 1234 };

test.each<[string, object, object]>([
  ['no such page', { status: 404 }, none],
  ['an answer that cannot be read', { body: '<html>' }, none],
  ['a failure', { status: 500 }, none],
  ['a page that says nothing', page([['greeting', 'Hello']]), none],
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
    'a reservation, whatever else the page is',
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
])('after an order: %s', async (_, reply, rule) => {
  expect(await typeOf(reply)).toEqual(rule);
});

test.each([
  ['decides', page([['commsPrefOptIn', '']]), optIn],
  ['leads in a circle', page([['redirectPath', 'other.html']]), none],
])('a page that another one leads to %s', async (_, target, rule) => {
  expect(
    await typeOf(
      page([
        ['redirectPath', 'other.html'],
        ['commsPrefOptIn', ''],
      ]),
      target,
    ),
  ).toEqual(rule);
});
