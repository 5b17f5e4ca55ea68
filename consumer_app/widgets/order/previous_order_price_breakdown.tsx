import { View } from 'react-native';
import type { Order } from '../../model/orders/order';
import { strings } from '../../services/string_service';
import { basketPageTexts } from '../../strings/uk/basket_page_texts';
import { orderHistoryTexts } from '../../strings/uk/order_history_texts';
import { PriceRows, TotalRow, hasAmount, formatDeduction } from '../basket/price_breakdown';
import type { PossibleRow, PriceRow } from '../basket/price_breakdown';
import { TableSpacingRow } from '../ui_library/rows/separator';
import { AutoSizeGroup } from '../ui_library/text/auto_size_group';

function goodsRows(order: Order): PriceRow[] {
  const { costOfWine = 0, promotionDiscount = 0, sorvinDiscount = 0, voucherAmount = 0 } = order;
  const rows: PossibleRow[] = [
    { label: order.formattedCostLabel, amount: order.formattedCostOfWine },
  ];
  if (sorvinDiscount + promotionDiscount > 0) {
    const label = order.formattedDiscountLabel;
    rows.push({ label, amount: formatDeduction(order.formattedSorvinDiscount) });
  }
  if (voucherAmount > 0) {
    const label = strings.basket.lessVoucher;
    rows.push({ label, amount: formatDeduction(order.formattedVoucherAmount) });
  }
  if (costOfWine > 0) {
    const { subtotal } = basketPageTexts;
    rows.push({ label: subtotal, amount: order.formattedSubtotal, isBold: true });
  }
  return rows.filter(hasAmount);
}

function paymentRows(order: Order): PriceRow[] {
  const { salesTax = 0, usedAccountBalance = 0 } = order;
  const { addDelivery, lessAccountBalance, salesTax: taxLabel } = strings.basket;
  const rows: PossibleRow[] = [];
  if (usedAccountBalance > 0) {
    rows.push({
      label: lessAccountBalance,
      amount: formatDeduction(order.formattedUsedAccountBalance),
    });
  }
  rows.push({ label: addDelivery, amount: order.formattedShippingPrice });
  if (salesTax > 0) rows.push({ label: taxLabel, amount: order.formattedSalesTax });
  return rows.filter(hasAmount);
}

/** The prices and discounts of an earlier order, and the amount paid. */
export function PreviousOrderPriceBreakdown({ order }: { order: Order }) {
  const total = order.formattedTotalPaid;
  return (
    <View>
      <AutoSizeGroup>
        <PriceRows rows={goodsRows(order)} />
        <TableSpacingRow spacingMultiplier={2} />
        <PriceRows rows={paymentRows(order)} />
      </AutoSizeGroup>
      {total !== undefined && (
        <>
          <TableSpacingRow spacingMultiplier={2} />
          <TotalRow label={orderHistoryTexts.totalPaid} amount={total} />
        </>
      )}
      <TableSpacingRow />
    </View>
  );
}
