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
  readonly cancellationReasonId?: number | undefined;
  readonly cancellationReasonText?: string | undefined;
}

/**
 * The back end takes all settings with every change. This is a copy of what it handed out, so that nothing of a
 * change that it refuses goes out with the next one.
 */
export function filledUpdateRequest(
  subscription: CustomerSubscription,
  { definedSplitTypes: split, ...values }: SubscriptionValues,
): SubscriptionUpdateRequest {
  const { billAddressId, creditCardId, frequency, id, pricePointId, quantity } = subscription;
  const { shipAddressId, statusCode, subscriptionId, updateRequest } = subscription;
  const request = new SubscriptionUpdateRequest({ id, subscriptionId });
  Object.assign(request, updateRequest, {
    statusCode,
    quantity: values.quantity ?? quantity,
    frequency: values.frequency ?? frequency,
    pricePointId: values.pricePointId ?? pricePointId,
    shipAddressId: values.shipAddressId ?? shipAddressId,
    billAddressId: values.billAddressId ?? billAddressId,
    creditCardId: values.creditCardId ?? creditCardId,
    cancellationReasonId: values.cancellationReasonId,
    cancellationReasonText: values.cancellationReasonText,
  });
  if (split) request.customerSubscriptionDefinedSplitTypes = rowsOf(subscription, split);
  return request;
}

/** One for each kind that the subscription offers, also without a bottle. A mix that is left to the shop has none. */
function rowsOf(
  { definedSplitTypes = [] }: CustomerSubscription,
  split: readonly SubscriptionSplitType[],
): SubscriptionResponseSplitType[] {
  if (split.length === 0) return [];
  return definedSplitTypes.map(({ id: definedSplitTypeId }) => {
    const chosen = split.find(
      ({ definedSplitType }) => definedSplitType?.id === definedSplitTypeId,
    );
    const { id, quantity = 0 } = chosen ?? {};
    return new SubscriptionResponseSplitType({ definedSplitTypeId, id, quantity });
  });
}
