import type { SubscriptionValues } from '../../model/subscription/filled_update_request';
import { definedEntries } from '../../shared/defined_entries';
import {
  SubscriptionEventCancel,
  SubscriptionEventCancelFeedback,
  SubscriptionEventChangeCaseDetails,
  SubscriptionEventChangeDetails,
  SubscriptionEventChangeNextCaseDetails,
  SubscriptionEventEdit,
  SubscriptionEventPostpone,
  SubscriptionEventSkip,
  SubscriptionEventSwapBottle,
  SubscriptionEventUnskip,
} from '../events/bloc_subscription_change_event';
import type {
  DeliveryDetails,
  SubscriptionChangeEvent,
} from '../events/bloc_subscription_change_event';
import type { ChangeStep, ChangeSteps } from './change_steps';

type Steps = Generator<ChangeStep, void>;

/** Yields the requests that make up a change. Send each one before taking the next, and stop if one fails. */
export function* stepsOf(event: SubscriptionChangeEvent, steps: ChangeSteps): Steps {
  if (event instanceof SubscriptionEventEdit) yield steps.settings(event.instructions);
  else if (event instanceof SubscriptionEventChangeDetails) {
    const { quantity, definedSplitTypes, ...delivery } = event.details;
    yield* ofAllCases(steps, delivery, { quantity, definedSplitTypes });
  } else if (event instanceof SubscriptionEventChangeNextCaseDetails) {
    yield steps.nextCaseDetails(nextCaseIdsOf(event.details));
  } else if (event instanceof SubscriptionEventChangeCaseDetails) {
    yield* caseDetails(event, steps);
  } else if (event instanceof SubscriptionEventSkip) yield steps.skip();
  else if (event instanceof SubscriptionEventUnskip) yield steps.unskip();
  else if (event instanceof SubscriptionEventPostpone) yield steps.postpone(event.postponeDate);
  else if (event instanceof SubscriptionEventCancel) yield steps.cancel(event.reasonId);
  else if (event instanceof SubscriptionEventCancelFeedback) {
    yield steps.reason(event.reasonId, event.reasonText);
  } else if (event instanceof SubscriptionEventSwapBottle) yield steps.swap(event.swap);
  else event satisfies never;
}

function* caseDetails(event: SubscriptionEventChangeCaseDetails, steps: ChangeSteps): Steps {
  const { changeForAllDeliveries, details, subscriptionWines } = event;
  // Send nothing if the customer has chosen no new address or card, but only which cases to change.
  if (definedEntries(details).length === 0) return;
  if (changeForAllDeliveries || !subscriptionWines.caseVisible) yield* ofAllCases(steps, details);
  else yield steps.nextCaseDetails(nextCaseIdsOf(details));
}

function* ofAllCases(
  steps: ChangeSteps,
  delivery: DeliveryDetails,
  others?: SubscriptionValues,
): Steps {
  yield steps.settings({ ...idsOf(delivery), ...others });
  if (definedEntries(delivery).length > 0)
    yield steps.assembledCaseDetails(nextCaseIdsOf(delivery));
}

const idsOf = ({ billingAddress, card, shippingAddress }: DeliveryDetails): SubscriptionValues => ({
  billAddressId: billingAddress?.id,
  shipAddressId: shippingAddress?.id,
  creditCardId: card?.id,
});

const nextCaseIdsOf = ({ billingAddress, card, shippingAddress }: DeliveryDetails) => ({
  billingAddressId: billingAddress?.id,
  shippingAddressId: shippingAddress?.id,
  creditCardId: card?.id,
});

export const sendsAddress = (event: SubscriptionChangeEvent): boolean =>
  'details' in event && event.details.shippingAddress !== undefined;
