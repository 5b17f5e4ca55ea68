import { needsNoCase } from './basket.ts';
import type { Item } from './seed/item.ts';

interface Line {
  item: Item;
  quantity: number;
  isFree?: boolean;
}

interface Buyer {
  priceProperty: 'sorvinPrice' | 'salePrice';
  accountBalance: number;
  voucherBalance: number;
  /** Added to the usual delivery price, such as for next-day delivery. */
  deliverySurcharge?: number;
}

const bottlesInCase = 6;
export const freeDeliveryFrom = 75;
const deliveryPrice = 6.99;
const bottlesForDiscount = 12;
const dozenDiscount = 0.05;

/** The deposit for a pre-order. */
export const preOrderPrice = 25;

export function basketTotals(lines: Line[], buyer: Buyer) {
  const total = (price: PriceProperty, isIncluded: (item: Item) => boolean = () => true) =>
    lines
      .filter(({ item, isFree }) => !isFree && isIncluded(item))
      .reduce((sum, { item, quantity }) => sum + unitPrice(item, price) * quantity, 0);

  const physical = lines.filter(({ item }) => !needsNoCase(item));
  const bottles = countBottles(physical);
  const looseBottles = countBottles(physical.filter(({ item }) => item.productType !== 'case'));

  const promotionDiscount =
    looseBottles >= bottlesForDiscount
      ? pounds(total(buyer.priceProperty, isBottle) * dozenDiscount)
      : 0;
  const afterDiscounts = total(buyer.priceProperty) - promotionDiscount;
  const usedVoucherBalance = Math.min(
    buyer.voucherBalance,
    total(buyer.priceProperty, (item) => item.voucherEligible === true),
    afterDiscounts,
  );

  const isDeliveredFree =
    physical.length === 0 ||
    afterDiscounts >= freeDeliveryFrom ||
    physical.some(({ item }) => item.productType === 'case' && item.freeDelivery);
  const { deliverySurcharge = 0 } = buyer;
  const shippingPrice = pounds((isDeliveredFree ? 0 : deliveryPrice) + deliverySurcharge);
  const due = afterDiscounts - usedVoucherBalance + shippingPrice;
  const usedAccountBalance = Math.min(buyer.accountBalance, due);

  return {
    missingBottles: looseBottles > 0 ? Math.max(bottlesInCase - bottles, 0) : 0,
    totalNumberOfBottles: bottles,
    totalQuantity: lines.reduce((sum, { quantity }) => sum + quantity, 0),
    totalListPrice: pounds(total('listPrice')),
    totalNoneSorvinPrice: pounds(total('salePrice')),
    totalSorvinPrice: pounds(total('sorvinPrice')),
    sorvinDiscount: pounds(total('salePrice') - total('sorvinPrice')),
    promotionDiscount,
    usedVoucherBalance: pounds(usedVoucherBalance),
    usedAccountBalance: pounds(usedAccountBalance),
    shippingPrice,
    totalToPay: pounds(due - usedAccountBalance),
  };
}

type PriceProperty = 'listPrice' | 'salePrice' | 'sorvinPrice';

export function unitPrice(item: Item, price: PriceProperty): number {
  return item.productType === 'case' && item.preOrder ? preOrderPrice : item[price];
}

export function isBottle(item: Item): boolean {
  return /^(wine|beer|spirit)$/.test(item.productType);
}

function countBottles(lines: Line[]): number {
  return lines.reduce((sum, { item, quantity }) => {
    const bottlesPerItem =
      item.productType === 'case'
        ? item.contents.reduce((bottles, line) => bottles + line.quantity, 0)
        : Number(isBottle(item));
    return sum + bottlesPerItem * quantity;
  }, 0);
}

export function pounds(amount: number): number {
  return Math.round(amount * 100) / 100;
}
