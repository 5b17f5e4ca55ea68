import { type BasketLine, type ExpiredLine, needsNoCase } from '../basket.ts';
import { basketTotals, isBottle, pounds, unitPrice } from '../basket_totals.ts';
import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import { deliveryOf } from '../delivery.ts';
import type { Item } from '../seed/item.ts';
import { daysFromNow, deliveryDeadline } from './dates.ts';

const lowStock = 12;

export function cartRecord(customer: CustomerState, catalogue: Catalogue) {
  const { basket, details, accountBalance, voucherBalance, priceProperty } = customer;
  const lines = linesWithItems(customer, catalogue);
  const { address, method } = deliveryOf(customer);
  const deliverySurcharge = method?.surcharge;
  const buyer = { accountBalance, voucherBalance, priceProperty, deliverySurcharge };
  const totals = basketTotals(lines, buyer);
  const home = customer.addresses.find(({ id }) => id === customer.defaults.billing);
  const delivered = lines.filter(({ item }) => !needsNoCase(item));
  const isSpecial = ({ item }: { item: Item }) => item.specialDelivery === true;

  return {
    id: cartId(customer),
    ...totals,
    sorvinPrices: details.sorvin,
    handlingFee: 0,
    salesTaxDue: 0,
    grossProfit: pounds((totals.totalNoneSorvinPrice - totals.promotionDiscount) * 0.28),
    usedCBIAccountBalance: 0,
    usedWDAccountBalance: totals.usedAccountBalance,
    billingAddressId: home?.id,
    shippingAddressId: address?.id,
    cardId: customer.defaults.card,
    defaultShippingAddress: home && `${home.line1}, ${home.city}, ${home.postcode}`,
    selectedMethod: method?.code,
    overrideDiscountLabel:
      totals.promotionDiscount > 0
        ? `${details.sorvin ? 'Sorvin and dozen' : 'Dozen'} discount`
        : null,
    cartItems: lines.map((line) => cartItem(line, customer)),
    expiredCartItems: basket.expired.flatMap(
      (line) => expiredCartItem(line, customer, catalogue) ?? [],
    ),
    deliveryDeadline: delivered.every(isSpecial) ? null : deliveryDeadline(17, 3),
    specialDeliveryDeadline: delivered.some(isSpecial) ? deliveryDeadline(20, 1) : null,
  };
}

export function cartSummary(customer: CustomerState, catalogue: Catalogue) {
  const lines = linesWithItems(customer, catalogue);
  return {
    id: cartId(customer),
    customerId: customer.details.id,
    totalQuantity: lines.reduce((sum, { quantity }) => sum + quantity, 0),
    totalSalePrice: pounds(
      lines.reduce((sum, line) => sum + line.quantity * linePrice(line, customer), 0),
    ),
  };
}

type LineWithItem = BasketLine & { item: Item; isFree: boolean };

function linesWithItems({ basket }: CustomerState, catalogue: Catalogue): LineWithItem[] {
  return basket.lines.flatMap((line) => {
    const item = catalogue.byId(line.productId);
    return item ? { ...line, item, isFree: line.freeBottleId !== undefined } : [];
  });
}

function cartItem(line: LineWithItem, customer: CustomerState) {
  const { id, quantity, freeBottleId, item } = line;
  const isCase = item.productType === 'case';
  return {
    id,
    quantity,
    freeBottleId,
    productId: item.id,
    productUrl: item.urlString,
    name: item.name,
    salePrice: linePrice(line, customer),
    stock: item.stockLevel,
    lowStock: item.stockLevel <= lowStock,
    type: isCase ? 'Case' : 'Product',
    productType: !isCase,
    bottle: isBottle(item),
    wineStyleDesc: isCase ? null : item.wineStyle,
    electronic: needsNoCase(item),
    preorder: isCase && item.preOrder === true,
    expectedDate: isCase && item.arrivesIn !== undefined ? daysFromNow(item.arrivesIn) : null,
    specialDelivery: item.specialDelivery === true,
  };
}

function expiredCartItem(line: ExpiredLine, { details }: CustomerState, catalogue: Catalogue) {
  const item = catalogue.byId(line.productId);
  if (!item) return undefined;
  const alternates = item.productType === 'case' ? [] : (item.alternates ?? []);
  const [alternate] = alternates.flatMap(({ urlString, reason }) => {
    const other = catalogue.byUrl(urlString);
    return other && other.stockLevel >= line.quantity ? { other, reason } : [];
  });
  return {
    id: line.id,
    customerId: details.id,
    productId: item.id,
    productUrl: item.urlString,
    name: item.name,
    quantity: line.quantity,
    customerFreeBottleId: line.freeBottleId,
    expirationReason: line.reason,
    nowInStock: item.stockLevel >= line.quantity,
    alternateProductId: alternate?.other.id,
    alternateProductName: alternate?.other.name,
    alternateProductUrlString: alternate?.other.urlString,
    alternateProductDisplayReason: alternate?.reason,
  };
}

function linePrice({ item, isFree }: LineWithItem, { priceProperty }: CustomerState): number {
  return isFree ? 0 : unitPrice(item, priceProperty);
}

function cartId({ details }: CustomerState): number {
  return details.id * 10 + 1;
}
