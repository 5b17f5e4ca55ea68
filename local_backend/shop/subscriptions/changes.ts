import { Refusal, refused } from '../../server/backend_response.ts';
import type { CustomerState } from '../customer_state.ts';
import { daysFromNow } from '../records/dates.ts';
import { splitTypesOf, statusOf, subscriptionRecord } from '../records/subscription_record.ts';
import type { HeldSubscription, NextCase } from './held_subscription.ts';
import { findLegalObjection } from './shipping_laws.ts';
import type { Terms } from './shipping_laws.ts';

type Body = Record<string, unknown>;

function refuse(message: string, code = 400): never {
  throw new Refusal(refused(code, message));
}

const numberIn = (body: Body, name: string) =>
  body[name] === undefined || body[name] === null ? undefined : Number(body[name]);

function findHeld({ subscriptions }: CustomerState, id: unknown): HeldSubscription {
  const held = subscriptions.find((each) => String(each.id) === String(id));
  return held ?? refuse('There is no such subscription.', 404);
}

/** Returns the customer's subscription with this id. Refuses the request if there is none, or if it was cancelled. */
export function findRunning(customer: CustomerState, id: unknown): HeldSubscription {
  const held = findHeld(customer, id);
  return held.isCancelled ? refuse('This subscription has been cancelled.') : held;
}

const savedIn = (all: readonly { id: number }[], id: number): number =>
  all.some((each) => each.id === id) ? id : refuse('This is not one of your addresses or cards.');

const addressOf = ({ addresses }: CustomerState, id: number | undefined) =>
  addresses.find((each) => each.id === id);

/** The months between two cases, if the subscription only gives them as a text, such as "quarter". */
const usualMonths = 3;

/**
 * Refuses the change if the request lacks a value of `updateRequest`. The app receives these values with the
 * subscription, and must send them all back.
 */
function requireAllValues(held: HeldSubscription, body: Body): void {
  const isKnown = (value: unknown) => value !== undefined && value !== null;
  const { updateRequest } = subscriptionRecord(held, undefined);
  const gap = Object.entries(updateRequest).find(
    ([name, value]) => isKnown(value) && !isKnown(body[name]),
  );
  if (gap) refuse(`This subscription has come back without its ${gap[0]}.`);
  if (body['statusCode'] !== statusOf(held)) refuse('This subscription has another status.');
}

/**
 * Replaces all settings of a subscription, so a request with stale values undoes changes that were made elsewhere. For
 * a cancelled subscription, only stores the reason for the cancellation.
 */
export function changeSettings(customer: CustomerState, body: Body): HeldSubscription {
  const held = findHeld(customer, body['id']);
  requireAllValues(held, body);
  const reasonId = numberIn(body, 'cancellationReasonId');
  if (held.isCancelled) {
    if (reasonId === undefined) refuse('This subscription has been cancelled.');
    held.cancellation = { reasonId, text: body['cancellationReasonText'] };
    return held;
  }
  const { frequencies, pricePoints, quantities } = held.offer;
  const quantity = numberIn(body, 'quantity') ?? held.quantity;
  const frequency = frequencies.length > 0 ? numberIn(body, 'frequency') : undefined;
  const pricePointId = numberIn(body, 'pricePointId');
  const isOffered =
    (quantity === held.quantity || quantities.includes(quantity)) &&
    (frequency === undefined || frequencies.includes(frequency)) &&
    (pricePointId === undefined || pricePoints?.some(({ id }) => id === pricePointId));
  if (!isOffered) refuse('This is no longer on offer.');

  const ids = idsIn(customer, body, ['shipAddressId', 'billAddressId', 'creditCardId']);
  const months = frequency ?? held.frequency;
  enforceLaws(customer, [held.shipAddressId, ids.shipAddressId], { bottles: quantity, months });

  detachNextCase(held);
  Object.assign(held, {
    quantity,
    ...ids,
    ...(frequency !== undefined && { frequency }),
    ...(pricePointId !== undefined && { pricePointId }),
    ...(held.offer.kinds && {
      split: splitIn(held, body['customerSubscriptionDefinedSplitTypes']),
    }),
  });
  return held;
}

function splitIn({ offer }: HeldSubscription, rows: unknown): Record<string, number> {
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
 * If the shop is already preparing the next case, copies the subscription's addresses and card to it. `changeSettings`
 * then only changes later cases.
 */
function detachNextCase({
  billAddressId,
  creditCardId,
  nextCase,
  shipAddressId,
}: HeldSubscription) {
  if (!nextCase.state) return;
  nextCase.shippingAddressId ??= shipAddressId;
  nextCase.billingAddressId ??= billAddressId ?? shipAddressId;
  nextCase.creditCardId ??= creditCardId;
}

type IdName = keyof HeldSubscription | keyof NextCase;

/** Returns the ids of the addresses and the card in a request. Missing ids stay unchanged, and `null` removes an id. */
function idsIn<Name extends IdName>(customer: CustomerState, body: Body, names: readonly Name[]) {
  const given = names.filter((name) => body[name] !== undefined);
  const found = given.map((name) => {
    const id = numberIn(body, name);
    const all = name === 'creditCardId' ? customer.cards : customer.addresses;
    return [name, id === undefined ? undefined : savedIn(all, id)];
  });
  return Object.fromEntries(found) as Partial<Record<Name, number>>;
}

function enforceLaws(
  customer: CustomerState,
  [from, to]: readonly (number | undefined)[],
  { bottles, months = usualMonths }: Partial<Terms> & Pick<Terms, 'bottles'>,
): void {
  const address = addressOf(customer, to);
  const laws =
    address && findLegalObjection(addressOf(customer, from), address, { bottles, months });
  if (laws) refuse(laws, 500);
}

/** Changes the addresses and the card for the next case only. */
export function changeNextCase(customer: CustomerState, id: string, body: Body): void {
  const held = findRunning(customer, id);
  const { nextCase, shipAddressId } = held;
  if (!nextCase.state || nextCase.state === 'LOCKED') refuse('This case cannot be changed now.');
  const ids = idsIn(customer, body, ['shippingAddressId', 'billingAddressId', 'creditCardId']);
  const terms = { bottles: held.quantity, months: held.frequency };
  enforceLaws(
    customer,
    [nextCase.shippingAddressId ?? shipAddressId, ids.shippingAddressId],
    terms,
  );
  Object.assign(nextCase, ids);
}

const isSkipped = ({ isSkipped: isFlagged, nextCase }: HeldSubscription) =>
  isFlagged === true || nextCase.letter === 'S';

export function skip(held: HeldSubscription): void {
  const { letter, state } = held.nextCase;
  if (isSkipped(held) || letter === 'P' || state === 'LOCKED')
    refuse('This case cannot be skipped.');
  held.isSkipped = true;
  held.nextCase.letter = 'S';
}

export function unskip(held: HeldSubscription): void {
  if (!isSkipped(held) || held.nextCase.state === 'VISIBLE') refuse('This case is not skipped.');
  held.isSkipped = false;
  delete held.nextCase.letter;
}

export function postpone(held: HeldSubscription, date: unknown): void {
  const { canBePostponedTo = [], state } = held.nextCase;
  const days = canBePostponedTo.find((each) => daysFromNow(each) === date);
  const isPossible = held.offer.allowPostpone && state === 'VISIBLE' && !isSkipped(held);
  if (!isPossible || days === undefined) refuse('This case cannot be postponed to that day.');
  Object.assign(held.nextCase, { letter: 'P', postponedTo: days });
}

/** Replaces the card of these subscriptions, and of their next cases. */
export function moveToCard(customer: CustomerState, ids: unknown, cardId: unknown): void {
  const creditCardId = savedIn(customer.cards, Number(cardId));
  for (const held of allRunning(customer, ids)) {
    held.creditCardId = creditCardId;
    delete held.nextCase.creditCardId;
  }
}

/**
 * Moves these subscriptions and their next cases from `oldAddressId` to `newAddressId`, for deliveries and for bills.
 * Without `oldAddressId`, replaces all their addresses.
 */
export function moveToAddress(customer: CustomerState, body: Body): void {
  const to = savedIn(customer.addresses, Number(body['newAddressId']));
  const from = numberIn(body, 'oldAddressId');
  const moved = allRunning(customer, body['customerSubscriptionsIds']);
  for (const { frequency: months, quantity: bottles } of moved) {
    enforceLaws(customer, [from, to], { bottles, months });
  }
  const next = (id: number | undefined) => (from === undefined || id === from ? to : id);
  for (const held of moved) {
    const { nextCase } = held;
    held.billAddressId = next(held.billAddressId ?? held.shipAddressId);
    held.shipAddressId = next(held.shipAddressId);
    if (nextCase.shippingAddressId) nextCase.shippingAddressId = next(nextCase.shippingAddressId);
    if (nextCase.billingAddressId) nextCase.billingAddressId = next(nextCase.billingAddressId);
  }
}

const allRunning = (customer: CustomerState, ids: unknown): HeldSubscription[] =>
  (Array.isArray(ids) ? ids : []).map((id) => findRunning(customer, id));
