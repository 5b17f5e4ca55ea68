import type { Caller } from '../blocs/bloc_event_state_base';
import { PostSubscriptionResponse } from '../model/subscription/post_subscription_response';
import type { SubscriptionsResponse } from '../model/subscription/subscriptions_response';
import { path } from '../shared/url';
import { callForOutcome, silent } from './http/back_end_call';
import type { Failure } from './http/response_checks';
import { SubscriptionService } from './subscription_service';

const lookTimeLimit = 10_000;

/** Signs customers up to subscriptions. Nothing at all comes back when they have signed out meanwhile. */
export class SignupService {
  private static readonly shared = new SignupService();

  static instance(): SignupService {
    return this.shared;
  }

  /** Sends it once. The customer hears here only of a refusal: what got lost may have been done. */
  signUp(
    body: object,
    caller: Caller,
    allowedStatusCodes: readonly number[] = [],
  ): Promise<PostSubscriptionResponse | Failure | undefined> {
    return callForOutcome(caller, 'post', path`customer/subscriptions`, {
      body,
      codes: Object.fromEntries(allowedStatusCodes.map((code) => [code, 'read'] as const)),
      allowRetry: false,
      allowReauthCancel: true,
      onFailure: (found) => found === 'refused',
      read: (data) => PostSubscriptionResponse.fromJson(data),
    });
  }

  /** What the customer has by now. */
  findSubscriptions(
    caller: Caller,
    allowReauthCancel: boolean,
  ): Promise<SubscriptionsResponse | Failure | undefined> {
    return SubscriptionService.instance().findCustomerSubscriptions(caller, {
      timeLimit: lookTimeLimit,
      noRetryOnTimeout: true,
      ...silent,
      allowReauthCancel,
    });
  }
}
