import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { brandBlue } from '../../../shared/app_colors';
import { Tooltip } from '../../ui_library/messages/tooltip';
import { CircularIcon } from '../../ui_library/rows/circular_icon';
import { caseStatus } from './case_status';

/** Shows the status of the next case as an icon with a tooltip. */
export function SubscriptionDetailStatusSymbol({
  winesResponse,
}: {
  winesResponse: SubscriptionWinesResponse;
}) {
  const { icon, title } = caseStatus(winesResponse.customerSubscription, winesResponse);
  if (!icon) return null;
  return (
    <Tooltip message={title}>
      <CircularIcon
        icon={icon}
        size={20}
        padding={6}
        backgroundColor={brandBlue}
        iconColor="white"
      />
    </Tooltip>
  );
}
