/** Texts about placed orders, shared by several pages. */
export const orderTexts = {
  statuses: {
    delivered: 'Delivered',
    picked: 'Picked',
    out: 'Out for delivery',
    'has been received.': 'Your order has been received at our warehouse',
    received: 'Your order has been received at our warehouse',
  },
  yourOrder: 'Your order #status',
  unknownStatus: 'Unknown',
  costLabel: 'Market Price:',
  discountLabel: 'Discount:',
  options: {
    orders: 'Orders',
    preorders: 'Pre-orders',
    marketplace: 'Marketplace orders',
  },
};

/** Texts for tracking the parcels of an order. */
export const trackingTexts = {
  onItsWay: 'Order ##id is on its way. Track your delivery',
  trackYourOrder: 'Track your order',
  splitOrder: 'Your order ##id is split over multiple deliveries',
  trackEachPackage: 'You can track each package using the links below...',
  delivery: 'Delivery #number',
  track: 'Track',
  okThanks: 'Ok, thanks',
};
