/** The texts of the order history, and of the page about one order. */
export const orderHistoryTexts = {
  title: 'Order history',
  showing: 'Showing: #option',
  order: 'Order ##id',
  marketplaceOrder: 'Marketplace order',
  quantityPreordered: 'Quantity Pre-Ordered: #quantity',
  estimatedDelivery: 'Estimated Delivery Date: #date',
  latestDelivery: 'Latest Delivery Date: #date',

  to: 'To: ',
  deliveryInstructions: 'Delivery Instructions: ',
  inTheOrder: 'In the order...',
  pleaseNote: 'Please note:',
  premixedCase:
    'Occasionally we update the contents of pre-mixed cases to match our current stock. The link in your order history will always show the live case contents, which may differ to what arrives in the post, but rest assured that what you receive will match the case contents as it was at the time you purchased the case.',
  price: 'Price #price',
  quantity: 'Quantity: #quantity',
  latest: 'My latest order',
  view: 'View order',
  totalPaid: 'Total paid:',
};
