/** The type that the app insists on for each key. One wrong value loses it the whole record. */
type KeyType = 'i' | 'n' | 't' | 'b' | RecordType | [RecordType] | (() => KeyType);
interface RecordType {
  [key: string]: KeyType;
}

/** Such as `keys('i', 'id itemId')`. */
function keys(type: 'i' | 'n' | 't' | 'b', names: string): RecordType {
  return Object.fromEntries(names.split(' ').map((name) => [name, type]));
}

const frequency = keys('i', 'id frequency');
const quantity = keys('i', 'id quantity');

const subscriptionProduct: RecordType = {
  ...keys('i', 'productIdentifier productIdentifierTypeId subscriptionId'),
  ...keys('t', 'frequencyText subscriptionName'),
  bottlePrice: 'n',
  isCustomerSubscribed: 'b',
  frequency: [frequency],
  numberOfProducts: [quantity],
  subscriptionProductMetadata: {
    ...keys('i', 'id frequency bottleQuantity'),
    ...keys('t', 'price nextBatchDate successiveBatchDate frequencyPeriod'),
    ...keys('b', 'freeBottle freeDelivery'),
  },
};

const subscriptionTerms: RecordType = {
  ...keys('i', 'id subscriptionId frequency productIdentifier productIdentifierTypeId quantity'),
  statusCode: 't',
};

const customerSubscription: RecordType = {
  ...subscriptionTerms,
  ...keys('t', 'productIdentifierType subscriptionName productName'),
  skipped: 'b',
  nextOrderDueDate: 'i',
  customerSubscriptionDefinedSplitTypes: [{}],
  subscriptionFrequencies: [frequency],
  subscriptionNumberOfProducts: [quantity],
  updateRequest: { ...subscriptionTerms, sendSignupOrder: 'b' },
};

const priceRating = {
  ...keys('n', 'listPrice salePrice sorvinPrice'),
  ...keys(
    'i',
    'startDate endDate numberOfRatings numberOfPositiveRatings positiveRatingPercentage',
  ),
};
const prices: RecordType = {
  ...keys('i', 'productId productFamilyId bottleSize'),
  ...keys('t', 'productName vintage'),
  prices: [priceRating],
};

const item: RecordType = {
  ...keys('i', 'id itemId stockLevel numberOfRatings wouldBuyAgain'),
  ...keys('n', 'listPrice salePrice sorvinPrice customerPrice'),
  ...keys('t', 'header urlString name sorvinPriceLabelOverride winemakerName winemakerUrl'),
  ...keys('b', 'sorvinOnly specialDelivery voucherEligible'),
};

export const product: RecordType = {
  ...item,
  quantity: 'i',
  ...keys('n', 'averageRating alcoholPercentage recommendationScore'),
  ...keys(
    't',
    'vintage bottleSizeDesc country region wineType wineStyle locationString geolocation',
  ),
  ...keys('t', 'videoUrl ageingAdvice servingAdvice localFoodMatch wineGrape productType likeThis'),
  ...keys('b', 'sorvinPurchasable singlePricey fineWine sweetSpot vegan vegetarian hideRatings'),
  productFamily: { id: 'i', name: 't' },
  alternateProduct: { displayReason: 't', product: () => product },
  alternateProductTwo: { displayReason: 't', product: () => product },
  mobileSubscriptionProducts: [subscriptionProduct],
  mobileCustomerSubscriptions: [customerSubscription],
  productPriceRatingBreakdown: [prices],
  currentProductPricesHistory: prices,
};

export const productDetail: RecordType = {
  product,
  customerRating: {
    ...keys('n', 'sliderRating rating'),
    ...keys('t', 'urlString name comment'),
    ...keys('b', 'wishlist favourite recommended'),
  },
  competitorProducts: [
    {
      id: 'i',
      ...keys('t', 'wineryName wineName vintage retailer retailerLocation statusCode'),
      competitorPrices: [{ id: 'i', price: 'n', statusCode: 't', effectiveDate: 'i' }],
    },
  ],
};

const caseProduct: RecordType = {
  ...item,
  ...keys('n', 'bottlePrice preOrderPrice'),
  ...keys('t', 'caseSize caseType wineStyles'),
  ...keys('b', 'discounted freeDelivery preOrder singlePrice'),
  expectedDate: 'i',
  preOrderProduct: { ...item, productId: 'i' },
};

export const caseDetail: RecordType = {
  product: caseProduct,
  caseContents: [{ quantity: 'i', promotionalPrice: 'n', type: 't', sorvinPrices: 'b', product }],
};

export const preOrders: RecordType = { preorders: [caseProduct], preorderPrice: 't' };

export const maker: RecordType = {
  maker: {
    ...keys('i', 'followers numberOfRatings activeWinesCount'),
    ...keys(
      't',
      'country description firstName lastName type urlString videoUrl wineStyles producerStory',
    ),
    iFollowThisMaker: 'b',
    activeProducts: [product],
  },
};

const deadline = { cutOffTime: 'i', deliveryDate: 'i', deliveryDay: 't' } as const;

export const cart: RecordType = {
  cart: {
    ...keys('i', 'billingAddressId cardId id missingBottles shippingAddressId'),
    ...keys('i', 'totalNumberOfBottles totalQuantity'),
    ...keys('n', 'sorvinDiscount promotionDiscount handlingFee salesTaxDue shippingPrice'),
    ...keys('n', 'totalSorvinPrice totalNoneSorvinPrice totalListPrice totalToPay grossProfit'),
    ...keys(
      'n',
      'usedAccountBalance usedCBIAccountBalance usedVoucherBalance usedWDAccountBalance',
    ),
    ...keys('t', 'defaultShippingAddress selectedMethod overrideDiscountLabel'),
    sorvinPrices: 'b',
    cartItems: [
      {
        ...keys('i', 'id productId quantity stock freeBottleId expectedDate'),
        ...keys('t', 'name productUrl type wineStyleDesc'),
        ...keys('b', 'bottle productType preorder electronic lowStock specialDelivery'),
        salePrice: 'n',
      },
    ],
    expiredCartItems: [
      {
        ...keys('i', 'alternateProductId customerId id productId quantity customerFreeBottleId'),
        ...keys('t', 'alternateProductDisplayReason alternateProductName expirationReason name'),
        ...keys('t', 'alternateProductUrlString productUrl'),
        nowInStock: 'b',
      },
    ],
    deliveryDeadline: deadline,
    specialDeliveryDeadline: deadline,
  },
};

/** Every place in `value` that the app could not read, or would never look at. */
export function misfits(value: unknown, type: KeyType, path = ''): string[] {
  if (typeof type === 'function') return misfits(value, type(), path);
  if (value === null || value === undefined) return [];
  if (Array.isArray(type)) {
    if (!Array.isArray(value)) return [`${path} is no list`];
    return value.flatMap((entry: unknown, index) =>
      entry === null ? [`${path}.${index} is null`] : misfits(entry, type[0], `${path}.${index}`),
    );
  }
  if (typeof type === 'object') {
    if (typeof value !== 'object') return [`${path} is no object`];
    return Object.entries(value).flatMap(([key, inner]) => {
      const expected = Object.hasOwn(type, key) ? type[key] : undefined;
      return expected ? misfits(inner, expected, `${path}.${key}`) : [`${path}.${key} is unknown`];
    });
  }
  const fits = {
    i: Number.isInteger(value),
    n: typeof value === 'number',
    t: typeof value === 'string',
    b: typeof value === 'boolean',
  }[type];
  return fits ? [] : [`${path} is ${JSON.stringify(value)}`];
}
