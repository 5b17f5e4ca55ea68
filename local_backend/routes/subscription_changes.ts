import { ok } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';
import type { SignedInRequest } from '../server/route.ts';
import { fullSubscriptionRecord } from '../shop/records/next_case_record.ts';
import {
  changeNextCase,
  changeSettings,
  findRunning,
  moveToAddress,
  moveToCard,
  postpone,
  skip,
  unskip,
} from '../shop/subscriptions/changes.ts';
import type { HeldSubscription } from '../shop/subscriptions/held_subscription.ts';

/** Saves the settings that the app sends with each request to skip, unskip or cancel a subscription. */
function saveSentSettings({ call, customer }: SignedInRequest): HeldSubscription {
  const body = jsonOf(call);
  findRunning(customer, body['id']);
  return changeSettings(customer, body);
}

const changed = (held: HeldSubscription, { customer, shop }: SignedInRequest) =>
  ok({ customerSubscription: fullSubscriptionRecord(held, customer, shop.catalogue) });

export const subscriptionChangeRoutes = [
  route('POST', 'account/update-customer-subscription', (request) =>
    changed(changeSettings(request.customer, jsonOf(request.call)), request),
  ),

  route('PUT', 'account/subscriptions/{id}/details', ({ call, customer, params }) => {
    changeNextCase(customer, params.id, jsonOf(call));
    return ok();
  }),

  route('POST', 'account/skip-customer-subscription', (request) => {
    const held = saveSentSettings(request);
    skip(held);
    return changed(held, request);
  }),

  route('POST', 'account/unskip-customer-subscription', (request) => {
    const held = saveSentSettings(request);
    unskip(held);
    return changed(held, request);
  }),

  route('POST', 'account/subscriptions/{id}/postpone', (request) => {
    const held = findRunning(request.customer, request.params.id);
    postpone(held, jsonOf(request.call)['postponeDate']);
    return changed(held, request);
  }),

  route('POST', 'account/cancel-customer-subscription', (request) => {
    const held = saveSentSettings(request);
    held.isCancelled = true;
    held.cancellation = { reasonId: Number(jsonOf(request.call)['cancellationReasonId']) };
    return changed(held, request);
  }),

  route('PUT', 'account/subscriptions/cards', ({ call, customer }) => {
    const { creditCardId, customerSubscriptionsIds } = jsonOf(call);
    moveToCard(customer, customerSubscriptionsIds, creditCardId);
    return ok();
  }),

  route('PUT', 'account/subscriptions/addresses', ({ call, customer }) => {
    moveToAddress(customer, jsonOf(call));
    return ok();
  }),
];
