import { checkoutRoutes } from '../../routes/checkout_routes';
import { PendingOrderService } from '../../services/pending_order_service';
import { PendingSignupService } from '../../services/pending_signup_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { resumeSignup } from '../subscription_signup/resume_signup';

/**
 * Shows the outcome of an order or a sign-up that the customer hasn't seen yet. The app was closed, or the session
 * ended, before it could be shown.
 */
export async function showMissedOutcomes(): Promise<void> {
  const order = await PendingOrderService.instance().findUnread();
  if (order && !order.isGivenUp) void rootNavigator.push(checkoutRoutes.checkout, {});
  if (await new PendingSignupService().findUnread()) await resumeSignup();
}
