import { Refusal, refused } from '../../server/backend_response.ts';
import type { CustomerState } from '../customer_state.ts';
import { daysFromNow } from '../records/dates.ts';
import { splitTypesOf, statusOf, subscriptionRecord } from '../records/subscription_record.ts';
import type { CustomerSubscription, NextCase } from './customer_subscription.ts';
import { defaultMonths, findLegalObjection } from './shipping_laws.ts';
import type { Terms } from './shipping_laws.ts';

type Body = Record<string, unknown>;

function refuse(message: string, code = 400): never {
  throw new Refusal(refused(code, message));
}

const numberIn = (body: Body, name: string) =>
  body[name] === undefined || body[name] === null ? undefined : Number(body[name]);

function findSubscription({ subscriptions }: CustomerState, id: unknown): CustomerSubscription {
  const subscription = subscriptions.find((each) => String(each.id) === String(id));
  return subscription ?? refuse('There is no such subscription.', 404);
}

/** Returns the customer's subscription with this id. Refuses the request if there is none, or if it was cancelled. */
export function findActive(customer: CustomerState, id: unknown): CustomerSubscription {
  const subscription = findSubscription(customer, id);
  return subscription.isCancelled ? refuse('This subscription has been cancelled.') : subscription;
}

const requireSavedId = (saved: readonly { id: number }[], id: number): number =>
  saved.some((each) => each.id === id) ? id : refuse('This is not one of your addresses or cards.');

const addressOf = ({ addresses }: CustomerState, id: number | undefined) =>
  addresses.find((each) => each.id === id);

/**
 * Refuses a change that lacks one of the subscription's values. The app receives them all in `updateRequest`, and must
 * send them all back.
 */
function requireAllValues(subscription: CustomerSubscription, body: Body): void {
  const isKnown = (value: unknown) => value !== undefined && value !== null;
  const { updateRequest } = subscriptionRecord(subscription, undefined);
  const missingValue = Object.entries(updateRequest).find(
    ([name, value]) => isKnown(value) && !isKnown(body[name]),
  );
  if (missingValue) refuse(`This subscription has come back without its ${missingValue[0]}.`);
  if (body['statusCode'] !== statusOf(subscription))
    refuse('This subscription has another status.');
}

/**
 * Replaces all settings of a subscription, so a request with stale values undoes changes made on the website. For a
 * cancelled subscription, only stores the reason for the cancellation.
 */
export function changeSettings(customer: CustomerState, body: Body): CustomerSubscription {
  const subscription = findSubscription(customer, body['id']);
  requireAllValues(subscription, body);
  const reasonId = numberIn(body, 'cancellationReasonId');
  if (subscription.isCancelled) {
    if (reasonId === undefined) refuse('This subscription has been cancelled.');
    subscription.cancellation = { reasonId, text: body['cancellationReasonText'] };
    return subscription;
  }
  const { frequencies, pricePoints, quantities } = subscription.offer;
  const quantity = numberIn(body, 'quantity') ?? subscription.quantity;
  const frequency = frequencies.length > 0 ? numberIn(body, 'frequency') : undefined;
  const pricePointId = numberIn(body, 'pricePointId');
  const isOffered =
    (quantity === subscription.quantity || quantities.includes(quantity)) &&
    (frequency === undefined || frequencies.includes(frequency)) &&
    (pricePointId === undefined || pricePoints?.some(({ id }) => id === pricePointId));
  if (!isOffered) refuse('This is no longer on offer.');

  const ids = idsIn(customer, body, ['shipAddressId', 'billAddressId', 'creditCardId']);
  const months = frequency ?? subscription.frequency;
  enforceLaws(customer, [subscription.shipAddressId, ids.shipAddressId], {
    bottles: quantity,
    months,
  });

  detachNextCase(subscription);
  Object.assign(subscription, {
    quantity,
    ...ids,
    ...(frequency !== undefined && { frequency }),
    ...(pricePointId !== undefined && { pricePointId }),
    ...(subscription.offer.kinds && {
      split: splitIn(subscription, body['customerSubscriptionDefinedSplitTypes']),
    }),
  });
  return subscription;
}

function splitIn({ offer }: CustomerSubscription, rows: unknown): Record<string, number> {
  const types = splitTypesOf(offer);
  const split = (Array.isArray(rows) ? (rows as Body[]) : []).map((row) => {
    const type = types.find(({ id }) => id === row['definedSplitTypeId']);
    return [
      type?.description ?? refuse('There is no such wine.'),
      Number(row['quantity']),
    ] as const;
  });
  return Object.fromEntries(split.filter(([, count]) => count > 0));
}

/**
 * If the shop has begun to prepare the next case, stores the current addresses and card in it. So the case keeps them
 * when the subscription changes.
 */
function detachNextCase({
  billAddressId,
  creditCardId,
  nextCase,
  shipAddressId,
}: CustomerSubscription) {
  if (!nextCase.state) return;
  nextCase.shippingAddressId ??= shipAddressId;
  nextCase.billingAddressId ??= billAddressId ?? shipAddressId;
  nextCase.creditCardId ??= creditCardId;
}

type IdName = keyof CustomerSubscription | keyof NextCase;

/**
 * Returns the new ids of the addresses and the card. Ids that aren't in the request stay unchanged, and `null` removes
 * an id.
 */
function idsIn<Name extends IdName>(customer: CustomerState, body: Body, names: readonly Name[]) {
  const sentNames = names.filter((name) => body[name] !== undefined);
  const entries = sentNames.map((name) => {
    const id = numberIn(body, name);
    const saved = name === 'creditCardId' ? customer.cards : customer.addresses;
    return [name, id === undefined ? undefined : requireSavedId(saved, id)];
  });
  return Object.fromEntries(entries) as Partial<Record<Name, number>>;
}

function enforceLaws(
  customer: CustomerState,
  [from, to]: readonly (number | undefined)[],
  { bottles, months = defaultMonths }: Partial<Terms> & Pick<Terms, 'bottles'>,
): void {
  const address = addressOf(customer, to);
  const objection =
    address && findLegalObjection(addressOf(customer, from), address, { bottles, months });
  if (objection) refuse(objection, 500);
}

/** Changes the addresses and the card for the next case only. */
export function changeNextCase(customer: CustomerState, id: string, body: Body): void {
  const subscription = findActive(customer, id);
  const { nextCase, shipAddressId } = subscription;
  if (!nextCase.state || nextCase.state === 'LOCKED') refuse('This case cannot be changed now.');
  const ids = idsIn(customer, body, ['shippingAddressId', 'billingAddressId', 'creditCardId']);
  const terms = { bottles: subscription.quantity, months: subscription.frequency };
  enforceLaws(
    customer,
    [nextCase.shippingAddressId ?? shipAddressId, ids.shippingAddressId],
    terms,
  );
  Object.assign(nextCase, ids);
}

const isSkipped = ({ isSkipped: isFlagged, nextCase }: CustomerSubscription) =>
  isFlagged === true || nextCase.statusCode === 'S';

export function skip(subscription: CustomerSubscription): void {
  const { state, statusCode } = subscription.nextCase;
  if (isSkipped(subscription) || statusCode === 'P' || state === 'LOCKED')
    refuse('This case cannot be skipped.');
  subscription.isSkipped = true;
  subscription.nextCase.statusCode = 'S';
}

export function unskip(subscription: CustomerSubscription): void {
  if (!isSkipped(subscription) || subscription.nextCase.state === 'VISIBLE')
    refuse('This case is not skipped.');
  subscription.isSkipped = false;
  delete subscription.nextCase.statusCode;
}

export function postpone(subscription: CustomerSubscription, date: unknown): void {
  const { canBePostponedTo = [], state } = subscription.nextCase;
  const days = canBePostponedTo.find((each) => daysFromNow(each) === date);
  const isPossible =
    subscription.offer.allowPostpone && state === 'VISIBLE' && !isSkipped(subscription);
  if (!isPossible || days === undefined) refuse('This case cannot be postponed to that day.');
  Object.assign(subscription.nextCase, { statusCode: 'P', postponedTo: days });
}

/** Replaces the card of the subscriptions with these ids, and of their next cases. */
export function moveToCard(customer: CustomerState, ids: unknown, cardId: unknown): void {
  const creditCardId = requireSavedId(customer.cards, Number(cardId));
  for (const subscription of findAllActive(customer, ids)) {
    subscription.creditCardId = creditCardId;
    delete subscription.nextCase.creditCardId;
  }
}

/**
 * Replaces `oldAddressId` by `newAddressId`, as delivery and as billing address, in the listed subscriptions and their
 * next cases. Without `oldAddressId`, replaces all their addresses.
 */
export function moveToAddress(customer: CustomerState, body: Body): void {
  const to = requireSavedId(customer.addresses, Number(body['newAddressId']));
  const from = numberIn(body, 'oldAddressId');
  const subscriptions = findAllActive(customer, body['customerSubscriptionsIds']);
  for (const { frequency: months, quantity: bottles } of subscriptions) {
    enforceLaws(customer, [from, to], { bottles, months });
  }
  const replaceId = (id: number | undefined) => (from === undefined || id === from ? to : id);
  for (const subscription of subscriptions) {
    const { nextCase } = subscription;
    subscription.billAddressId = replaceId(
      subscription.billAddressId ?? subscription.shipAddressId,
    );
    subscription.shipAddressId = replaceId(subscription.shipAddressId);
    if (nextCase.shippingAddressId)
      nextCase.shippingAddressId = replaceId(nextCase.shippingAddressId);
    if (nextCase.billingAddressId) nextCase.billingAddressId = replaceId(nextCase.billingAddressId);
  }
}

const findAllActive = (customer: CustomerState, ids: unknown): CustomerSubscription[] =>
  (Array.isArray(ids) ? ids : []).map((id) => findActive(customer, id));
