import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { subscriptionRowTexts as texts } from '../../../strings/uk/subscription_row_texts';
import { useShownSubscription } from '../detail/use_shown_subscription';
import { LoadableView } from '../../ui_library/page/loadable_view';
import { FetchingIndicator } from '../../ui_library/progress/fetching_indicator';
import { ExpandableRow } from './expandable_row';
import { NextCaseActions } from './next_case_actions';
import { SubscriptionInstructions } from './subscription_instructions';
import { subscriptionSummary } from './subscription_summary';

/** A running subscription: its settings, and the options for its next case. */
export function ExpandableSubscription(props: { customerSubscription: CustomerSubscription }) {
  const shown = useShownSubscription(props);
  const { hasFailed, reload, winesResponse } = shown;
  const subscription = shown.customerSubscription ?? props.customerSubscription;
  const { friendlySubscriptionName = '', quantity = 0 } = subscription;
  return (
    <ExpandableRow
      title={friendlySubscriptionName}
      summary={quantity > 1 ? subscriptionSummary(subscription) : undefined}
      hint={quantity === 1 ? texts.hint : undefined}
      onExpand={reload}
    >
      <LoadableView
        data={winesResponse}
        hasFailed={hasFailed}
        skeleton={<FetchingIndicator />}
        onRetry={reload}
      >
        {(nextCase) => (
          <>
            {quantity > 1 && <SubscriptionInstructions customerSubscription={subscription} />}
            <NextCaseActions subscription={subscription} winesResponse={nextCase} />
          </>
        )}
      </LoadableView>
    </ExpandableRow>
  );
}
