import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { Cart } from '../../model/checkout/cart';
import { moneyText } from '../../model/checkout/money_text';
import { strings } from '../../services/string_service';
import { AutoSizeGroup } from '../ui_library/text/auto_size_group';
import { AutoSizeLine } from '../ui_library/text/auto_size_line';
import { TableSpacingRow } from '../ui_library/rows/separator';
import { basketPageTexts } from '../../strings/uk/basket_page_texts';

export interface PriceRow {
  label: string;
  amount: string;
  isBold?: boolean;
}

/** A row of the price table. Left out if its `amount` is unknown. */
export type PossibleRow = Omit<PriceRow, 'amount'> & { amount: string | undefined };
export const hasAmount = (row: PossibleRow): row is PriceRow => row.amount !== undefined;

export const formatDeduction = (amount: string | undefined) => amount && `-${amount}`;

/** The prices of the products, less discounts and vouchers. The table has a gap below these rows. */
function goodsRows(cart: Cart): PriceRow[] {
  const { totalListPrice = 0, usedVoucherBalance = 0 } = cart;
  const rows: PossibleRow[] = [];
  if (totalListPrice > 0) {
    rows.push({ label: cart.formattedCostLabel, amount: moneyText(cart.totalBeforeDiscounts) });
  }
  if (cart.totalSorvinDiscount > 0) {
    const amount = formatDeduction(cart.formattedSorvinDiscount);
    rows.push({ label: cart.formattedDiscountLabel, amount });
  }
  if (usedVoucherBalance > 0) {
    const amount = formatDeduction(cart.formattedUsedVoucherBalance);
    rows.push({ label: strings.basket.lessVoucher, amount });
  }
  if (totalListPrice > 0) {
    const { subtotal } = basketPageTexts;
    rows.push({ label: subtotal, amount: cart.formattedSubtotal, isBold: true });
  }
  return rows.filter(hasAmount);
}

/** Returns the rows for delivery, taxes and the customer's account balance. The table has a gap above them. */
function paymentRows(cart: Cart): PriceRow[] {
  const { usedAccountBalance = 0, salesTaxDue = 0 } = cart;
  const { addDelivery, lessAccountBalance, salesTax } = strings.basket;
  const rows: PossibleRow[] = [];
  if (usedAccountBalance > 0) {
    rows.push({
      label: lessAccountBalance,
      amount: formatDeduction(cart.formattedUsedAccountBalance),
    });
  }
  if (cart.presentItems.length > 0) {
    rows.push({ label: addDelivery, amount: cart.formattedShippingPrice });
  }
  if (salesTaxDue > 0) rows.push({ label: salesTax, amount: cart.formattedSalesTaxDue });
  return rows.filter(hasAmount);
}

/** All prices, discounts and fees of a basket or an order, with the total. */
export function PriceBreakdown({
  cart,
  isOrderTotal = false,
}: {
  cart: Cart;
  isOrderTotal?: boolean;
}) {
  const totalLabel = isOrderTotal ? basketPageTexts.orderTotal : strings.basket.totalToPay;
  const total = cart.formattedTotalToPay;
  return (
    <View>
      <AutoSizeGroup>
        <PriceRows rows={goodsRows(cart)} />
        <TableSpacingRow spacingMultiplier={2} />
        <PriceRows rows={paymentRows(cart)} />
      </AutoSizeGroup>
      {cart.presentItems.length > 0 && total !== undefined && (
        <>
          <TableSpacingRow spacingMultiplier={2} />
          <TotalRow label={totalLabel} amount={total} />
        </>
      )}
    </View>
  );
}

export const PriceRows = ({ rows }: { rows: readonly PriceRow[] }) =>
  rows.map(({ label, amount, isBold = false }, index) => (
    <Fragment key={label}>
      {index > 0 && <TableSpacingRow />}
      <AutoSizeLine
        label={label}
        amount={amount}
        role="headlineMedium"
        style={isBold ? styles.bold : styles.plain}
      />
    </Fragment>
  ));

export const TotalRow = ({ label, amount }: { label: string; amount: string }) => (
  <AutoSizeLine label={label} amount={amount} role="displayMedium" />
);

const styles = StyleSheet.create({
  plain: { fontSize: 16, fontFamily: fonts.montserrat },
  bold: { fontSize: 16, fontFamily: fonts.montserratBold },
});
