import { Refusal, refused } from '../server/backend_response.ts';
import { basketTotals, unitPrice } from './basket_totals.ts';
import type { Catalogue } from './catalogue.ts';
import type { CustomerState } from './customer_state.ts';
import { arrivalOf, deliveryInstructions, deliveryOf } from './delivery.ts';
import { endTakenOffers } from './free_bottles.ts';
import type { PlacedOrder } from './placed_order.ts';
import type { SeedCard } from './seed/customer.ts';
import type { Item, WineCase } from './seed/item.ts';

/** Refuses the order. With code 950, the app shows this message, without a "Retry" button. */
function refuse(message: string): never {
  throw new Refusal(refused(950, message));
}

/**
 * Places an order for the content of the basket. If the order is refused, the stock and the customer's balances don't
 * change.
 */
export function placeOrder(
  customer: CustomerState,
  catalogue: Catalogue,
  orderId: number,
  query: URLSearchParams,
): PlacedOrder {
  const { basket, accountBalance, voucherBalance, priceProperty } = customer;
  basket.refresh();
  const lines = basket.lines.flatMap(({ productId, quantity, freeBottleId }) => {
    const item = catalogue.byId(productId);
    const isFree = freeBottleId !== undefined;
    return item
      ? { item, quantity, isFree, unitPrice: isFree ? 0 : unitPrice(item, priceProperty) }
      : [];
  });
  if (lines.length === 0) refuse('Your basket is empty.');
  const unavailable = lines.find(({ item, quantity }) => item.stockLevel < quantity);
  if (unavailable)
    refuse(`Sorry, we only have ${unavailable.item.stockLevel} of ${unavailable.item.name} left.`);

  const addressWith = (name: string) =>
    [...customer.addresses, ...customer.stores].find(({ id }) => String(id) === query.get(name)) ??
    refuse('Please choose an address from your address book.');
  const shippedTo = addressWith('shippingAddressId');
  const preorders = lines.filter(({ item }) => isPreorder(item));
  const preordersTo = preorders.length > 0 ? addressWith('preorderShippingAddressId') : undefined;
  const billedTo = addressWith('billingAddressId');
  pay(customer, query);

  customer.chosenAddressId = shippedTo.id;
  customer.chosenMethod = query.get('shipmentMethodCode') ?? undefined;
  const { method } = deliveryOf(customer);
  const deliverySurcharge = method?.surcharge;
  const buyer = { accountBalance, voucherBalance, priceProperty, deliverySurcharge };
  const totals = basketTotals(lines, buyer);
  if (totals.missingBottles > 0) refuse(`Your case lacks ${totals.missingBottles} bottles.`);

  for (const { item, quantity } of lines) item.stockLevel -= quantity;
  endTakenOffers(customer);
  basket.empty();
  const instructionId = query.get('deliveryInstructionId');
  const order: PlacedOrder = {
    placedAt: Date.now(),
    status: 'received',
    lines,
    totals,
    shippedTo: preordersTo && preorders.length === lines.length ? preordersTo : shippedTo,
    billedTo,
    ...(preordersTo && { preordersTo }),
    arrivesOn: method && arrivalOf(method),
    instruction: deliveryInstructions.find(({ id }) => String(id) === instructionId)?.value,
    note: query.get('deliveryInstructionText') ?? undefined,
  };
  if (customer.needsOrderReview) return order;
  customer.accountBalance -= totals.usedAccountBalance;
  customer.voucherBalance -= totals.usedVoucherBalance;
  order.id = orderId;
  customer.orders.unshift(order);
  return order;
}

/**
 * Returns the customer's card with this id. Refuses the payment if there is none, or if the card has expired or is
 * always declined.
 */
export function chargeableCard({ cards }: CustomerState, cardId: string | null): SeedCard {
  const card = cards.find(({ id }) => String(id) === cardId);
  if (!card) refuse('Please choose one of your payment cards.');
  if (card.expiryDate < Date.now()) refuse('This card has expired. Please choose another one.');
  if (card.isDeclined) refuse('Your bank has declined the payment. Please try another card.');
  return card;
}

function pay(customer: CustomerState, query: URLSearchParams): void {
  const card = chargeableCard(customer, query.get('creditCardId'));
  const reference = query.get('paymentReference') ?? '';
  if (customer.needsCardCheck && customer.cardChecks.get(reference) !== card.id) {
    refuse('Your bank needs to check this card first.');
  }
  customer.cardChecks.delete(reference);
}

const isPreorder = (item: Item): item is WineCase =>
  item.productType === 'case' && item.preOrder === true;

/** Returns the pre-ordered cases in all of the customer's orders. */
export const preordersOf = ({ orders }: CustomerState) =>
  orders.flatMap(({ id = 0, lines }) =>
    lines.flatMap(({ item, quantity }) => (isPreorder(item) ? { id, item, quantity } : [])),
  );
