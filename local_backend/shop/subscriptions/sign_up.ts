import { Refusal, refused } from '../../server/backend_response.ts';
import type { CustomerState } from '../customer_state.ts';
import { arrivalOf, standardDelivery } from '../delivery.ts';
import { chargeableCard } from '../orders.ts';
import { firstCaseTotals, firstCasePriceProperty } from '../records/first_case_record.ts';
import { quantitiesOf } from '../records/subscription_product.ts';
import type { SeedAddress } from '../seed/customer.ts';
import type { Shop } from '../shop.ts';
import type { FirstCase } from './first_case.ts';
import type { CustomerSubscription } from './customer_subscription.ts';
import { canShipTo, defaultMonths } from './shipping_laws.ts';
import type { Terms } from './shipping_laws.ts';
import { nextBatchIn, offers, stelvo, wineCellaro } from './offers.ts';
import type { Offer } from './offers.ts';

/** Refuses to create the subscription. Some sign-up pages show a text of their own instead of `message`. */
function refuse(message: string): never {
  throw new Refusal(refused(500, message));
}

/** Creates a subscription. Not idempotent: if the request is resent, the customer has the subscription twice. */
export function signUp(
  customer: CustomerState,
  shop: Shop,
  body: Record<string, unknown>,
): CustomerSubscription {
  const number = (name: string) => (body[name] === undefined ? undefined : Number(body[name]));
  const offer = offers.find(({ id }) => id === number('subscriptionId'));
  if (!offer) refuse('There is no such subscription.');
  const terms = termsOf(offer, number('quantity'), number('frequency'));

  const { addresses, cards, defaults } = customer;
  const addressId = number('shipAddressId') ?? defaults.shipping;
  const address = addresses.find(({ id }) => id === addressId);
  if (!address || !canShipTo(address, terms)) refuse('We can’t send this subscription there.');
  const cardId = number('creditCardId') ?? defaults.card;
  const card = cards.find(({ id }) => id === cardId);
  if (!card) refuse('Please choose one of your payment cards.');

  const item = shop.catalogue.items.find(({ id, productFamily }) =>
    body['productId'] === undefined
      ? productFamily.id === number('productIdentifier')
      : id === number('productId'),
  );
  if (offer === stelvo && !(item?.canBeReserved && quantitiesOf(item).includes(terms.bottles))) {
    refuse('This product cannot be reserved.');
  }
  const pricePointId = number('pricePointId');
  if (offer === wineCellaro && !offer.pricePoints?.some(({ id }) => id === pricePointId)) {
    refuse('There is no such price.');
  }
  const { firstCase } = body['sendSignupOrder'] === 'true' ? customer : {};
  if (firstCase?.productId !== number('dynamicCaseProductId')) refuse('This case is not on offer.');
  if (firstCase) {
    chargeableCard(customer, String(card.id));
    orderFirstCase(firstCase, customer, address, shop.nextOrderId());
  }

  const subscription: CustomerSubscription = {
    id: shop.nextSavedId(),
    offer,
    ...(item && { itemUrl: item.urlString }),
    quantity: terms.bottles,
    ...(offer.frequencies.length > 0 && { frequency: terms.months }),
    ...(pricePointId !== undefined && { pricePointId }),
    ...(firstCase?.split && { split: firstCase.split }),
    shipAddressId: address.id,
    creditCardId: card.id,
    dueIn: offer.period === undefined ? terms.months * 30 : nextBatchIn,
    nextCase: {},
  };
  customer.subscriptions.push(subscription);
  return subscription;
}

function termsOf(offer: Offer, quantity = 0, frequency = 0): Terms {
  const { frequencies, quantities } = offer;
  if (frequencies.length === 0) return { bottles: quantities[0]!, months: defaultMonths };
  if (!quantities.includes(quantity) || !frequencies.includes(frequency)) {
    refuse('This cannot be chosen.');
  }
  return { bottles: quantity, months: frequency };
}

function orderFirstCase(
  firstCase: FirstCase,
  customer: CustomerState,
  address: SeedAddress,
  id: number,
): void {
  const totals = firstCaseTotals(firstCase, customer, address);
  for (const { item, quantity } of firstCase.lines) item.stockLevel -= quantity;
  customer.accountBalance -= totals.usedAccountBalance;
  customer.voucherBalance -= totals.usedVoucherBalance;
  customer.orders.unshift({
    id,
    placedAt: Date.now(),
    status: 'received',
    lines: firstCase.lines.map(({ item, quantity, isFree }) => ({
      item,
      quantity,
      unitPrice: isFree ? 0 : item[firstCasePriceProperty],
    })),
    totals,
    shippedTo: address,
    billedTo: address,
    arrivesOn: arrivalOf(standardDelivery),
    hasMemberPrices: true,
  });
}
