import { FormatService } from '../../services/format_service';
import { ukStrings as strings } from '../../strings/uk';
import { date, list, num, record, text } from '../../shared/json_model';
import { fill } from '../../shared/fill';
import { moneyText, unknownAmount } from '../checkout/money_text';
import { ProductType } from '../product/product_type';
import { OrderLine } from './order_line';
import { TrackedOrder } from './tracked_order';
import { shortDate } from './short_date';
import { orderTexts } from '../../strings/uk/order_texts';

const { costLabel, discountLabel, statuses, unknownStatus, yourOrder } = orderTexts;

const withName = (name: string | undefined, address: string | undefined) =>
  name ? `${name}, ${address ?? ''}` : address;

/** An order that the customer has placed. */
export class Order extends TrackedOrder.with({
  billingAddress: text,
  billedTo: text,
  createDate: date,
  modifiedDate: date,
  prettyStatus: text,
  salesTax: num,
  shippedTo: text,
  shippingAddress: text,
  targetDeliveryDate: date,
  totalPrice: num,
  orderLines: list(record(() => OrderLine)),
  sorvinDiscount: num,
  promotionDiscount: num,
  costOfWine: num,
  voucherAmount: num,
  deliveryInstruction: text,
  deliveryInstructionText: text,
  usedAccountBalance: num,
  totalPaid: num,
  shippingPrice: num,
}) {
  get formattedTotalPrice(): string | undefined {
    return moneyText(this.totalPrice);
  }

  get formattedTotalPaid(): string | undefined {
    return moneyText(this.totalPaid);
  }

  get formattedCostOfWine(): string | undefined {
    return moneyText(this.costOfWine);
  }

  get formattedVoucherAmount(): string | undefined {
    return moneyText(this.voucherAmount);
  }

  get formattedSalesTax(): string | undefined {
    return moneyText(this.salesTax);
  }

  get formattedUsedAccountBalance(): string | undefined {
    return moneyText(this.usedAccountBalance);
  }

  get formattedSorvinDiscount(): string | undefined {
    return moneyText((this.sorvinDiscount ?? 0) + (this.promotionDiscount ?? 0));
  }

  get subtotal(): number {
    const { costOfWine = unknownAmount, promotionDiscount = 0, sorvinDiscount = 0 } = this;
    return costOfWine - sorvinDiscount - promotionDiscount - (this.voucherAmount ?? 0);
  }

  get formattedSubtotal(): string | undefined {
    return moneyText(this.subtotal);
  }

  /**
   * True if a product in the order has its own price label, instead of the usual label for members' prices. The price
   * breakdown then says "Discount" instead of "Sorvin Discount".
   */
  get useLabelOverrides(): boolean {
    return this.presentLines.some(({ product }) => product?.sorvinPriceLabelOverride !== undefined);
  }

  get formattedDiscountLabel(): string {
    return this.useLabelOverrides ? discountLabel : `${strings.basket.defaultDiscountLabel}:`;
  }

  get formattedCostLabel(): string {
    return costLabel;
  }

  get containsPremixedCase(): boolean {
    return this.presentLines.some(({ product }) => product?.productTypeEnum === ProductType.Case);
  }

  get visibleOrderLines(): OrderLine[] {
    return this.presentLines.filter(({ product }) => !product?.hideFromView);
  }

  get formattedShippingPrice(): string | undefined {
    return this.shippingPrice === 0
      ? strings.basket.freeDelivery
      : moneyText(this.shippingPrice ?? 0);
  }

  get formattedTargetDeliveryDate(): string {
    const { targetDeliveryDate } = this;
    return targetDeliveryDate ? FormatService.instance().longDate.format(targetDeliveryDate) : '';
  }

  get formattedTargetDeliveryDateAbbreviated(): string {
    return shortDate(this.targetDeliveryDate);
  }

  get formattedStatus(): string {
    const { status } = this;
    if (!status) return unknownStatus;
    return new Map(Object.entries(statuses)).get(status) ?? fill(yourOrder, { status });
  }

  get fullBillingAddress(): string | undefined {
    return withName(this.billedTo, this.billingAddress);
  }

  get fullShippingAddress(): string | undefined {
    return withName(this.shippedTo, this.shippingAddress);
  }

  private get presentLines(): OrderLine[] {
    return this.orderLines ?? [];
  }
}
