import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionValues } from '../../model/subscription/filled_update_request';
import type { SubscriptionUpdateRequest } from '../../model/subscription/subscription_update_request';
import { definedEntries } from '../../shared/defined_entries';

export const hasAll = (target: object | undefined, values: object): boolean =>
  target !== undefined &&
  definedEntries(values).every(
    ([name, value]) => (target as Record<string, unknown>)[name] === value,
  );

/** True if the subscription has all the settings that were sent. */
export function hasSettings(
  subscription: CustomerSubscription,
  { definedSplitTypes: split, ...values }: SubscriptionValues,
): boolean {
  const hasSplit =
    !split ||
    (subscription.definedSplitTypes ?? []).every((type) => {
      const wanted = split.find(({ definedSplitType }) => definedSplitType?.id === type.id);
      return subscription.quantityForSplitType(type) === (wanted?.quantity ?? 0);
    });
  return hasSplit && hasAll(subscription, values);
}

/** Fills in the settings that were sent but are missing in the response. */
export function withSettings(
  changed: CustomerSubscription,
  request: SubscriptionUpdateRequest,
  { definedSplitTypes: split }: SubscriptionValues,
): CustomerSubscription {
  const { billAddressId, creditCardId, frequency, pricePointId, quantity, shipAddressId } = request;
  changed.billAddressId ??= billAddressId;
  changed.creditCardId ??= creditCardId;
  changed.frequency ??= frequency;
  changed.pricePointId ??= pricePointId;
  changed.quantity ??= quantity;
  changed.shipAddressId ??= shipAddressId;
  changed.customerSubscriptionDefinedSplitTypes ??= split && [...split];
  return changed;
}
