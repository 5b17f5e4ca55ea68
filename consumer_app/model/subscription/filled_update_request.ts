import { assignKnown } from '../../shared/known_values';
import type { CustomerSubscription } from './customer_subscription';
import { SubscriptionResponseSplitType } from './subscription_response_split_type';
import type { SubscriptionSplitType } from './subscription_split_type';
import { SubscriptionUpdateRequest } from './subscription_update_request';

/** What a change sets anew. Whatever is left out stays as it is. */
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
 * The back end takes all settings with every change. This is a copy of what it handed out, with the customer's choice
 * in it. The subscription itself tells only what is missing there: some say less than they want to have back.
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
  assignKnown(request, updateRequest, values);
  if (split) request.customerSubscriptionDefinedSplitTypes = rowsOf(subscription, split);
  return request;
}

/** One for each kind that the subscription offers, also without a bottle. A mix that is left to the shop has none. */
function rowsOf(
  { definedSplitTypes: offered }: CustomerSubscription,
  split: readonly SubscriptionSplitType[],
): SubscriptionResponseSplitType[] {
  if (split.length === 0) return [];
  const kinds = offered ?? split.flatMap(({ definedSplitType }) => definedSplitType ?? []);
  return kinds.map(({ id: definedSplitTypeId }) => {
    const chosen = split.find(
      ({ definedSplitType }) => definedSplitType?.id === definedSplitTypeId,
    );
    const { id, quantity = 0 } = chosen ?? {};
    return new SubscriptionResponseSplitType({ definedSplitTypeId, id, quantity });
  });
}
