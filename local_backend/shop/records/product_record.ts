import { preOrderPrice } from '../basket_totals.ts';
import type { CustomerState } from '../customer_state.ts';
import type { Item, Product, WineCase } from '../seed/item.ts';
import { matchOf } from '../taste.ts';
import { daysFromNow } from './dates.ts';
import { subscriptionProduct } from './subscription_product.ts';
import { subscriptionRecord } from './subscription_record.ts';

type Keys = (keyof Product | keyof WineCase)[];

/** Keys of the seed data that `productRecord` and `caseRecord` don't send to the app. */
const internalKeys: Keys = [
  'texts',
  'hasNoPicture',
  'canBeReserved',
  'bottlesToReserve',
  'label',
  'bottleSize',
  'pricePeriods',
  'alternates',
  'competitors',
  'electronic',
  'arrivesIn',
  'hasNoPreOrderPrice',
  'contents',
];

const onlyInCases: Keys = [
  'caseType',
  'caseSize',
  'bottlePrice',
  'wineStyles',
  'freeDelivery',
  'discounted',
  'preOrder',
];

const onlyInProducts: Keys = ['productType', 'productFamily'];

const notInPreOrders: Keys = ['numberOfRatings', 'wouldBuyAgain', 'voucherEligible'];

/**
 * Returns an item in the back end's format for products, even if it is a case. `caseRecord` returns a case in the
 * format for cases.
 */
export function productRecord(item: Item, customer: CustomerState) {
  const subscriptions = customer.subscriptionsTo(item);
  return {
    ...without(item, [...internalKeys, ...onlyInCases]),
    ...matchOf(item, customer),
    customerPrice: customer.priceOf(item),
    mobileSubscriptionProducts: item.canBeReserved
      ? [subscriptionProduct(item, subscriptions.length > 0)]
      : [],
    mobileCustomerSubscriptions: subscriptions.map((each) => subscriptionRecord(each, item)),
  };
}

export function caseRecord(item: WineCase, customer: CustomerState) {
  return {
    ...without(item, [...internalKeys, ...onlyInProducts]),
    customerPrice: customer.priceOf(item),
    ...preOrderKeys(item),
  };
}

export function caseContents(item: WineCase, customer: CustomerState) {
  return item.contents.map(({ product, quantity, isFree }) => ({
    product: productRecord(product, customer),
    quantity,
    type: product.productType,
    sorvinPrices: customer.details.sorvin,
    promotionalPrice: isFree ? 0 : null,
  }));
}

function preOrderKeys(item: WineCase): object {
  if (!item.preOrder || item.arrivesIn === undefined) return {};
  const expectedDate = daysFromNow(item.arrivesIn);
  return {
    expectedDate,
    preOrderPrice: item.hasNoPreOrderPrice ? null : preOrderPrice,
    preOrderProduct: {
      ...without(item, [...internalKeys, ...onlyInCases, ...onlyInProducts, ...notInPreOrders]),
      productId: item.id,
    },
  };
}

function without(item: Item, keys: Keys): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(item).filter(([key]) => !(keys as string[]).includes(key)),
  );
}
