import { FormatService } from '../../services/format_service';
import { strings } from '../../services/string_service';
import { date, int, jsonModel, list, num, record, text } from '../../shared/json_model';
import { fill } from '../../strings_config';
import { moneyText } from '../checkout/money_text';
import { OrderLine } from './order_line';
import { orderTexts } from '../../strings/uk/order_texts';

const { statuses, unknownStatus, yourOrder } = orderTexts;

const withName = (name: string | undefined, address: string | undefined) =>
  name ? `${name}, ${address ?? ''}` : address;

/** An order that the customer has placed. */
export class Order extends jsonModel({
  billingAddress: text,
  billedTo: text,
  createDate: date,
  id: int,
  modifiedDate: date,
  prettyStatus: text,
  salesTax: num,
  shippedTo: text,
  shippingAddress: text,
  status: text,
  targetDeliveryDate: date,
  totalPrice: num,
  trackingUrl: text,
  trackingUrls: list(text),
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

  get formattedUsedAccountBalance(): string | undefined {
    return moneyText(this.usedAccountBalance);
  }

  get formattedSorvinDiscount(): string | undefined {
    return moneyText((this.sorvinDiscount ?? 0) + (this.promotionDiscount ?? 0));
  }

  get formattedShippingPrice(): string | undefined {
    return this.shippingPrice === 0 ? strings.basket.freeDelivery : moneyText(this.shippingPrice);
  }

  get formattedTargetDeliveryDate(): string {
    const { targetDeliveryDate } = this;
    return targetDeliveryDate ? FormatService.instance().longDate.format(targetDeliveryDate) : '';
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
}
