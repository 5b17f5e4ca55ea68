import { scriptedBackEnd } from '../../testing/back_end';
import { MarketplaceBid } from './marketplace_bid';
import { Order } from './order';
import { Preorder } from './preorder';

beforeEach(() => scriptedBackEnd({}));

test('computes the price breakdown of an order from its amounts and products', () => {
  const line = (product?: object) => ({ productName: 'Rioja', product });
  const order = Order.fromJson({
    costOfWine: 50,
    sorvinDiscount: 5,
    promotionDiscount: 2.5,
    shippingPrice: 0,
    orderLines: [
      line(),
      line({ hideFromView: true }),
      line({ productType: 'case', sorvinPriceLabelOverride: '' }),
    ],
  });
  expect([order.formattedSubtotal, order.formattedShippingPrice]).toEqual(['£42.50', 'Free']);
  expect([order.formattedDiscountLabel, order.containsPremixedCase]).toEqual(['Discount:', true]);
  expect(order.visibleOrderLines).toHaveLength(2);

  const empty = new Order();
  expect([empty.formattedDiscountLabel, empty.containsPremixedCase]).toEqual([
    'Sorvin Discount:',
    false,
  ]);
  expect([empty.visibleOrderLines, empty.formattedSubtotal]).toEqual([[], undefined]);
  expect(new Order({ costOfWine: 50 }).formattedSubtotal).toBe('£50.00');
});

test.each([
  [{}, undefined],
  [{ trackingUrl: '', trackingUrls: [] }, undefined],
  [{ trackingUrl: 'http://van.example/a b', trackingUrls: ['x'] }, 'https://van.example/a%20b'],
  [{ trackingUrl: '', trackingUrls: ['https://van.example/1', 'x'] }, 'https://van.example/1'],
])('parses the order %j, and returns the tracking URL %s', (json, address) => {
  expect(Order.fromJson(json).secureTrackingUrl).toBe(address);
});

test('formats the dates and amounts of bids and pre-orders, and returns an empty text for unknown ones', () => {
  const day = new Date(2024, 2, 5, 12).getTime();
  const bid = MarketplaceBid.fromJson({ bidPrice: 47.5, estimatedDeliveryDate: day });
  expect([bid.formattedBidPrice, bid.formattedStatus]).toEqual(['£47.50', '']);
  expect(bid.formattedEstimatedDeliveryDateAbbreviated).toBe('5 Mar 2024');
  expect(new MarketplaceBid().formattedBidPrice).toBe('');

  const preorder = Preorder.fromJson({ productName: 'Caf&eacute; <b>Noir</b>', quantity: 1200 });
  expect([preorder.formattedProductName, preorder.formattedQuantity]).toEqual([
    'Café Noir',
    '1,200',
  ]);
  expect(preorder.formattedExpectedDateAbbreviated).toBe('');
});
