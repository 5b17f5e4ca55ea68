import { basketTotals } from '../basket_totals.ts';
import type { CustomerState } from '../customer_state.ts';
import { isRemote } from '../delivery.ts';
import type { SeedAddress } from '../seed/customer.ts';
import type { FirstCase } from '../subscriptions/first_case.ts';
import { productRecord } from './product_record.ts';

const remoteSurcharge = 4.5;

/** The members' price. All customers pay it for the first case of a subscription. */
export const firstCasePriceProperty = 'sorvinPrice';

export const firstCaseRecord = ({ lines }: FirstCase, customer: CustomerState) => ({
  data: lines.map(({ item, quantity, isFree }) => ({
    product: productRecord(item, customer),
    quantity,
    type: item.productType,
    sorvinPrices: true,
    promotionalPrice: isFree ? 0 : null,
  })),
});

/** Returns the totals of a first case. With an address in a remote region, they include a delivery surcharge. */
export function firstCaseTotals(
  { lines }: FirstCase,
  { accountBalance, voucherBalance }: CustomerState,
  address: SeedAddress | undefined,
) {
  const deliverySurcharge = address && isRemote(address) ? remoteSurcharge : 0;
  return basketTotals(lines, {
    accountBalance,
    voucherBalance,
    priceProperty: firstCasePriceProperty,
    deliverySurcharge,
  });
}

/** Returns the basket for ordering the first case of a subscription. The customer's own basket stays unchanged. */
export function firstCaseCart(
  firstCase: FirstCase,
  customer: CustomerState,
  address: SeedAddress | undefined,
) {
  const totals = firstCaseTotals(firstCase, customer, address);
  return {
    id: customer.details.id * 10 + 2,
    ...totals,
    sorvinPrices: true,
    handlingFee: 0,
    salesTaxDue: 0,
    usedCBIAccountBalance: 0,
    usedWDAccountBalance: totals.usedAccountBalance,
    shippingAddressId: address?.id,
    cartItems: [
      {
        id: customer.details.id * 1000 + 999,
        quantity: 1,
        productId: firstCase.productId,
        name: 'Wine Cellaro Welcome Case',
        salePrice: totals.totalSorvinPrice,
        type: 'Case',
      },
    ],
  };
}
