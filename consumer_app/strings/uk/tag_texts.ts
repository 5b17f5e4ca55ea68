export const tagTexts = {
  freeDelivery: 'FREE DELIVERY',
  quickDelivery: 'QUICK DELIVERY',
  lowStock: 'Low stock',
  outOfStock: 'Out of stock',
  soldOut: 'Sold out',
};
