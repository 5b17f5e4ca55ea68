/** The texts on cards that show a product, case or winemaker. */
export const cardTexts = {
  byWinemaker: 'By #name',
  byProducer: 'by #name',
  price: 'Price: #price',
  quantityLabel: 'Quantity: #quantity',
  quantity: 'Quantity ',
  match: '#percentage match',
  hearts: '#hearts of 5 hearts',
  pricePerBottle: '#price per bottle',
  pricePerCase: '#price per case',
  wines: '#count wine#plural',
  viewMaker: 'View',
  swap: 'Swap',
  refresh: 'Refresh',
};
