import { View } from 'react-native';
import { moneyText } from '../../model/checkout/money_text';
import type { Order } from '../../model/orders/order';
import { strings } from '../../services/string_service';
import { basketPageTexts } from '../../strings/uk/basket_page_texts';
import { orderHistoryTexts } from '../../strings/uk/order_history_texts';
import { PriceRows, TotalRow } from '../basket/price_breakdown';
import type { PriceRow } from '../basket/price_breakdown';
import { TableSpacingRow } from '../ui_library/rows/separator';
import { AutoSizeGroup } from '../ui_library/text/auto_size_group';

const known = (amount: string | undefined): string => amount ?? moneyText(0) ?? '';
const less = (amount: string | undefined): string => `-${known(amount)}`;

function goodsRows(order: Order): PriceRow[] {
  const { costOfWine = 0, promotionDiscount = 0, sorvinDiscount = 0, voucherAmount = 0 } = order;
  const rows = [{ label: order.formattedCostLabel, amount: known(order.formattedCostOfWine) }];
  if (sorvinDiscount + promotionDiscount > 0) {
    const label = order.formattedDiscountLabel;
    rows.push({ label, amount: less(order.formattedSorvinDiscount) });
  }
  if (voucherAmount > 0) {
    const label = strings.basket.lessVoucher;
    rows.push({ label, amount: less(order.formattedVoucherAmount) });
  }
  if (costOfWine <= 0) return rows;
  const subtotal = { label: basketPageTexts.subtotal, amount: known(order.formattedSubtotal) };
  return [...rows, { ...subtotal, isBold: true }];
}

function paymentRows(order: Order): PriceRow[] {
  const { salesTax = 0, usedAccountBalance = 0 } = order;
  const { addDelivery, lessAccountBalance, salesTax: taxLabel } = strings.basket;
  const rows: PriceRow[] = [];
  if (usedAccountBalance > 0) {
    rows.push({ label: lessAccountBalance, amount: less(order.formattedUsedAccountBalance) });
  }
  rows.push({ label: addDelivery, amount: known(order.formattedShippingPrice) });
  if (salesTax > 0) rows.push({ label: taxLabel, amount: known(order.formattedSalesTax) });
  return rows;
}

/** What an order cost, and how it was paid. */
export const PreviousOrderPriceBreakdown = ({ order }: { order: Order }) => (
  <View>
    <AutoSizeGroup>
      <PriceRows rows={goodsRows(order)} />
      <TableSpacingRow spacingMultiplier={2} />
      <PriceRows rows={paymentRows(order)} />
    </AutoSizeGroup>
    <TableSpacingRow spacingMultiplier={2} />
    <TotalRow label={orderHistoryTexts.totalPaid} amount={known(order.formattedTotalPaid)} />
    <TableSpacingRow />
  </View>
);
