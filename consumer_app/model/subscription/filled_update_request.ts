import { assignDefined } from '../../shared/defined_entries';
import type { CustomerSubscription } from './customer_subscription';
import { SubscriptionResponseSplitType } from './subscription_response_split_type';
import type { SubscriptionSplitType } from './subscription_split_type';
import { SubscriptionUpdateRequest } from './subscription_update_request';

/** The settings to change. Settings that are left out stay unchanged. */
export interface SubscriptionValues {
  readonly quantity?: number | undefined;
  readonly frequency?: number | undefined;
  readonly pricePointId?: number | undefined;
  readonly shipAddressId?: number | undefined;
  readonly billAddressId?: number | undefined;
  readonly creditCardId?: number | undefined;
  readonly definedSplitTypes?: readonly SubscriptionSplitType[] | undefined;
  readonly statusCode?: string | undefined;
  readonly cancellationReasonId?: number | undefined;
  readonly cancellationReasonText?: string | undefined;
}

/**
 * Returns the request that changes these values of a subscription. The back end expects all settings, so the unchanged
 * ones are copied from the subscription. Its `updateRequest` takes precedence over its other fields.
 */
export function filledUpdateRequest(
  subscription: CustomerSubscription,
  { definedSplitTypes: split, ...values }: SubscriptionValues,
): SubscriptionUpdateRequest {
  const { billAddressId, creditCardId, frequency, id, pricePointId, quantity } = subscription;
  const { shipAddressId, statusCode, subscriptionId, updateRequest = {} } = subscription;
  const request = new SubscriptionUpdateRequest({
    id,
    subscriptionId,
    statusCode,
    frequency,
    billAddressId,
    shipAddressId,
    creditCardId,
    quantity,
    pricePointId,
  });
  assignDefined(request, updateRequest, values);
  if (split) request.customerSubscriptionDefinedSplitTypes = toRequestSplit(subscription, split);
  return request;
}

/**
 * Returns the number of bottles of each type of wine on offer, even if it is 0. Returns an empty list for an empty
 * `split`: the shop then chooses the wines.
 */
function toRequestSplit(
  { definedSplitTypes: offered }: CustomerSubscription,
  split: readonly SubscriptionSplitType[],
): SubscriptionResponseSplitType[] {
  if (split.length === 0) return [];
  const splitTypes = offered ?? split.flatMap(({ definedSplitType }) => definedSplitType ?? []);
  return splitTypes.map(({ id: definedSplitTypeId }) => {
    const entry = split.find(({ definedSplitType }) => definedSplitType?.id === definedSplitTypeId);
    const { id, quantity = 0 } = entry ?? {};
    return new SubscriptionResponseSplitType({ definedSplitTypeId, id, quantity });
  });
}
