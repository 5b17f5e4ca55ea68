/** Placed orders, wherever they are shown. */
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
};
