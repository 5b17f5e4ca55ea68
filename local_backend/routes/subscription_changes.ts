import { ok } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';
import type { SignedInRequest } from '../server/route.ts';
import { fullSubscriptionRecord } from '../shop/records/next_case_record.ts';
import {
  changeNextCase,
  changeSettings,
  findActive,
  moveToAddress,
  moveToCard,
  postpone,
  skip,
  unskip,
} from '../shop/subscriptions/changes.ts';
import type { CustomerSubscription } from '../shop/subscriptions/customer_subscription.ts';

/** Saves the settings that the app sends with each request to skip, unskip or cancel a subscription. */
function saveSentSettings({ call, customer }: SignedInRequest): CustomerSubscription {
  const body = jsonOf(call);
  findActive(customer, body['id']);
  return changeSettings(customer, body);
}

const respondWith = (subscription: CustomerSubscription, { customer, shop }: SignedInRequest) =>
  ok({ customerSubscription: fullSubscriptionRecord(subscription, customer, shop.catalogue) });

export const subscriptionChangeRoutes = [
  route('POST', 'account/update-customer-subscription', (request) =>
    respondWith(changeSettings(request.customer, jsonOf(request.call)), request),
  ),

  route('PUT', 'account/subscriptions/{id}/details', ({ call, customer, params }) => {
    changeNextCase(customer, params.id, jsonOf(call));
    return ok();
  }),

  route('POST', 'account/skip-customer-subscription', (request) => {
    const subscription = saveSentSettings(request);
    skip(subscription);
    return respondWith(subscription, request);
  }),

  route('POST', 'account/unskip-customer-subscription', (request) => {
    const subscription = saveSentSettings(request);
    unskip(subscription);
    return respondWith(subscription, request);
  }),

  route('POST', 'account/subscriptions/{id}/postpone', (request) => {
    const subscription = findActive(request.customer, request.params.id);
    postpone(subscription, jsonOf(request.call)['postponeDate']);
    return respondWith(subscription, request);
  }),

  route('POST', 'account/cancel-customer-subscription', (request) => {
    const subscription = saveSentSettings(request);
    subscription.isCancelled = true;
    subscription.cancellation = { reasonId: Number(jsonOf(request.call)['cancellationReasonId']) };
    return respondWith(subscription, request);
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
