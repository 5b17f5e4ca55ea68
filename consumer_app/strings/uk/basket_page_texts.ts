/** What leads to the basket, and its page. */
export const basketPageTexts = {
  title: 'Basket',
  invalidProduct: 'It seems to be an invalid product.',
  addedToBasket: '#product added to your basket',
  view: 'VIEW',
  inYourBasket: 'x#quantity #item in your basket',
  item: 'item',
  items: 'items',
  viewBasket: 'View basket',

  empty: 'Your basket is empty #firstName',
  tryACase: 'Try one of our best offer cases...',
  preorders: 'Pre-orders',
  otherItems: 'Items',
  removed: '#product has been removed from your basket',
  undo: 'UNDO',
  removeLine: 'Remove #product',
  preorder: 'Pre-order',
  free: 'Free',
  increaseQuantity: 'Increase quantity',
  decreaseQuantity: 'Decrease quantity',

  subtotal: 'Subtotal:',
  orderTotal: 'Order total:',
  hi: 'Hi #firstName',
  buyTheseNow:
    'You can buy these products now and we will keep the rest of your basket until you have a full case.',
  electronicItems: 'Pre-orders, tickets, gift certificate products',
};
