import { ukStrings as strings } from '../../strings/uk';
import { flag, int, jsonModel, num, record, sparseList, text } from '../../shared/json_model';
import { definedItems } from '../../shared/defined_items';
import { CartItem } from './cart_item';
import { DeliveryDeadline } from './delivery_deadline';
import { ExpiredCartItem } from './expired_cart_item';
import { moneyText, unknownAmount } from './money_text';

const { defaultCostLabel, defaultDiscountLabel, freeDelivery } = strings.basket;

/** The basket, with its lines, prices and discounts. */
export class Cart extends jsonModel({
  sorvinDiscount: num,
  promotionDiscount: num,
  billingAddressId: int,
  cardId: int,
  cartItems: sparseList(record(() => CartItem)),
  expiredCartItems: sparseList(record(() => ExpiredCartItem)),
  defaultShippingAddress: text,
  handlingFee: num,
  id: int,
  missingBottles: int,
  salesTaxDue: num,
  selectedMethod: text,
  shippingAddressId: int,
  shippingPrice: num,
  totalSorvinPrice: num,
  totalNoneSorvinPrice: num,
  totalListPrice: num,
  sorvinPrices: flag,
  totalNumberOfBottles: int,
  totalQuantity: int,
  totalToPay: num,
  usedAccountBalance: num,
  usedCBIAccountBalance: num,
  usedVoucherBalance: num,
  usedWDAccountBalance: num,
  grossProfit: num,
  sorvinPriceLabelOverride: text,
  overrideCostLabel: text,
  overrideDiscountLabel: text,
  deliveryDeadline: record(() => DeliveryDeadline),
  specialDeliveryDeadline: record(() => DeliveryDeadline),
}) {
  /** The number of card verification attempts since the basket was loaded, or since the customer chose another card. */
  cardVerificationAttempts = 0;

  get totalSorvinDiscount(): number {
    return this.memberSaving + (this.promotionDiscount ?? 0);
  }

  get formattedSorvinDiscount(): string | undefined {
    return moneyText(this.totalSorvinDiscount);
  }

  get formattedSubtotal(): string | undefined {
    const reductions = this.totalSorvinDiscount + (this.usedVoucherBalance ?? 0);
    return moneyText(this.totalBeforeDiscounts - reductions);
  }

  get formattedSalesTaxDue(): string | undefined {
    return moneyText(this.salesTaxDue);
  }

  get formattedTotalSorvinPrice(): string | undefined {
    return moneyText(this.totalSorvinPrice);
  }

  get formattedTotalToPay(): string | undefined {
    return moneyText(this.totalToPay);
  }

  get formattedUsedAccountBalance(): string | undefined {
    return moneyText(this.usedAccountBalance ?? 0);
  }

  get formattedUsedVoucherBalance(): string | undefined {
    return moneyText(this.usedVoucherBalance ?? 0);
  }

  get formattedGrossProfit(): string | undefined {
    return moneyText(this.grossProfit);
  }

  get formattedShippingPrice(): string | undefined {
    return this.shippingPrice === 0 ? freeDelivery : moneyText(this.shippingPrice ?? 0);
  }

  get formattedCostLabel(): string {
    return `${this.overrideCostLabel ?? defaultCostLabel}:`;
  }

  get formattedDiscountLabel(): string {
    return `${this.overrideDiscountLabel ?? defaultDiscountLabel}:`;
  }

  /** The lines of the basket. Omits the nulls that the back end may send. */
  get presentItems(): CartItem[] {
    return definedItems(this.cartItems);
  }

  quantityOf(productId: number | undefined): number {
    return this.presentItems
      .filter((item) => item.productId === productId && item.freeBottleId === undefined)
      .reduce((sum, { quantity = 0 }) => sum + quantity, 0);
  }

  /**
   * The lines that the back end has removed from the basket, such as those of sold-out products. Omits free bottles,
   * because their offers already say whether they are in stock.
   */
  get filteredExpiredCartItems(): ExpiredCartItem[] {
    return definedItems(this.expiredCartItems).filter(
      (item) => item.customerFreeBottleId === undefined,
    );
  }

  get hasPreorderItems(): boolean {
    return this.presentItems.some((item) => item.preorder);
  }

  get hasOnlyPreorderItems(): boolean {
    return this.cartItems?.every((item) => item?.preorder) ?? false;
  }

  get filterPreorders(): CartItem[] | undefined {
    return this.cartItems && this.presentItems.filter((item) => item.preorder);
  }

  /** The first amount in the price breakdown, before any discount. */
  get totalBeforeDiscounts(): number {
    return this.totalNoneSorvinPrice ?? unknownAmount;
  }

  protected get memberSaving(): number {
    return this.sorvinPrices === false ? 0 : (this.sorvinDiscount ?? 0);
  }
}
