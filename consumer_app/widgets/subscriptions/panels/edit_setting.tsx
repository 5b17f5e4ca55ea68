import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import type { EditPanel } from '../../../model/subscription/edit_panel';
import { helpRoutes } from '../../../routes/help_routes';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import type { SheetBuilder } from '../../sheet/variable_height_modal';
import { EditSubscriptionCaseLocked } from './case_locked_panel';
import {
  EditSubscriptionFrequency,
  EditSubscriptionPricePoint,
  EditSubscriptionQuantity,
} from './choice_panel';
import { EditSubscriptionAddress, EditSubscriptionCreditCard } from './delivery_panels';
import { EditSubscriptionQuantityAndCaseSplit } from './mix_panel';
import { refreshNextCase } from './show_panels';

const show = <R,>(builder: SheetBuilder<R>) =>
  showVariableModalBottomSheet(builder, { showHandle: false });

/**
 * Explains that the next case can't be changed any more. Returns true if the customer wants to change later cases
 * instead.
 */
export async function confirmFutureCases(): Promise<boolean> {
  const changesFutureCases = await show<boolean>((close) => (
    <EditSubscriptionCaseLocked close={close} />
  ));
  if (changesFutureCases === false) {
    await rootNavigator.push(helpRoutes.contactUs, { path: 'subscription_details_page' });
  }
  return changesFutureCases ?? false;
}

/**
 * Opens the panel for a setting. If it is too late to change the setting for the next case, first asks whether to
 * change later cases.
 */
export async function editSetting(
  { isTooLateForNextCase, panel }: EditPanel,
  winesResponse: SubscriptionWinesResponse,
): Promise<void> {
  if (isTooLateForNextCase && !(await confirmFutureCases())) return;
  const closed = show(() => panelOf(panel, winesResponse));
  await refreshNextCase(winesResponse, closed);
}

function panelOf(
  panel: EditPanel['panel'],
  { customerSubscription, subscription: offer }: SubscriptionWinesResponse,
) {
  const panelProps = { customerSubscription: customerSubscription! };
  switch (panel) {
    case 'address':
      return <EditSubscriptionAddress {...panelProps} />;
    case 'card':
      return <EditSubscriptionCreditCard {...panelProps} />;
    case 'quantity':
      return <EditSubscriptionQuantity {...panelProps} offer={offer} />;
    case 'quantityAndCaseSplit':
      return <EditSubscriptionQuantityAndCaseSplit {...panelProps} offer={offer} editQuantity />;
    case 'frequency':
      return <EditSubscriptionFrequency {...panelProps} />;
    case 'pricePoint':
      return <EditSubscriptionPricePoint {...panelProps} />;
  }
}
