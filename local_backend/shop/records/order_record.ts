import { pounds } from '../basket_totals.ts';
import type { CustomerState } from '../customer_state.ts';
import type { PlacedOrder } from '../placed_order.ts';
import { dummyProductUrl } from '../seed/item.ts';
import { addressLine } from './address_record.ts';
import { productRecord } from './product_record.ts';

/** Returns an order as the app receives it. `origin` is that of the website, where customers can track parcels. */
export function orderRecord(order: PlacedOrder, customer: CustomerState, origin = '') {
  const { id, lines, parcels = [], totals } = order;
  return {
    id,
    createDate: order.placedAt,
    modifiedDate: order.placedAt,
    status: order.status,
    prettyStatus: order.status,
    shippedTo: order.shippedTo.addressee,
    shippingAddress: addressLine(order.shippedTo),
    billedTo: order.billedTo.addressee,
    billingAddress: addressLine(order.billedTo),
    targetDeliveryDate: order.arrivesOn,
    deliveryInstruction: order.instruction,
    deliveryInstructionText: order.note,
    trackingUrls: parcels.map((parcel) => `${origin}/track/${parcel}`),
    orderLines: lines.map(({ item, quantity, unitPrice }, index) => ({
      id: index + 1,
      productName: item.name,
      productUrlString: item.urlString,
      quantity,
      unitPrice,
      totalLinePrice: pounds(unitPrice * quantity),
      product: {
        ...productRecord(item, customer),
        hideFromView: item.urlString === dummyProductUrl,
      },
    })),
    costOfWine: totals.totalNoneSorvinPrice,
    sorvinDiscount: order.hasMemberPrices || customer.details.sorvin ? totals.sorvinDiscount : 0,
    promotionDiscount: totals.promotionDiscount,
    voucherAmount: totals.usedVoucherBalance,
    shippingPrice: totals.shippingPrice,
    salesTax: 0,
    totalPrice: pounds(totals.totalToPay + totals.usedAccountBalance),
    usedAccountBalance: totals.usedAccountBalance,
    totalPaid: totals.totalToPay,
  };
}

export function orderPlacedRecord(order: PlacedOrder, customer: CustomerState, cardName: string) {
  const isReserved = order.id === undefined;
  return {
    amountCharged: order.totals.totalToPay,
    carrierName: 'Red Van',
    creditCard: cardName,
    checkoutMessages: [],
    reservation: isReserved,
    reservationId: isReserved ? Math.floor(order.placedAt / 1000) : null,
    order: orderRecord(order, customer),
  };
}
