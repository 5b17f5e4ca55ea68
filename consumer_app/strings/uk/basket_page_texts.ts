/** Texts for the basket page, and for adding something to the basket on other pages. */
export const basketPageTexts = {
  title: 'Basket',
  invalidProduct: 'It seems to be an invalid product.',
  addedToBasket: '#product added to your basket',
  view: 'VIEW',
  inYourBasket: 'x#count item#plural in your basket',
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

  whoops: 'Whoops!',
  soldOut: "We've removed the following items from your basket, as they are no longer in stock…",
  backInStock:
    'Great news… an out of stock item that we removed from your basket is back in stock! Would you still like some?',
  times: '#quantity x #name',
  quantity: '#quantity x ',
  nowBack: ' now back in stock',
  add: 'Add',
  addProduct: 'Add #product',

  subtotal: 'Subtotal:',
  orderTotal: 'Order total:',
  hi: 'Hi #firstName',
  buyTheseNow:
    'You can buy these products now and we will keep the rest of your basket until you have a full case.',
  electronicItems: 'Pre-orders, tickets, gift certificate products',
};
