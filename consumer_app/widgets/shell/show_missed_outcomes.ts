import { checkoutRoutes } from '../../routes/checkout_routes';
import { PendingOrderService } from '../../services/pending_order_service';
import { PendingSignupService } from '../../services/pending_signup_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { resumeSignup } from '../subscription_signup/resume_signup';

/**
 * Shows the outcome of an order, or of joining a subscription, that the customer hasn't seen yet, because the app was
 * closed or the session ended too early.
 */
export async function showMissedOutcomes(): Promise<void> {
  const order = await PendingOrderService.instance().findUnread();
  if (order && !order.isGivenUp) void rootNavigator.push(checkoutRoutes.checkout, {});
  if (await new PendingSignupService().findUnread()) await resumeSignup();
}
