import type { Caller } from '../blocs/bloc_event_state_base';
import { PostSubscriptionResponse } from '../model/subscription/post_subscription_response';
import type { SubscriptionsResponse } from '../model/subscription/subscriptions_response';
import { path } from '../shared/url';
import { callForResult, silent } from './http/back_end_call';
import type { Result } from './http/result';
import { SubscriptionService } from './subscription_service';

const checkTimeLimit = 10_000;

/** Signs customers up to subscriptions. */
export class SignupService {
  private static readonly shared = new SignupService();

  static instance(): SignupService {
    return this.shared;
  }

  /**
   * Sends the sign-up once. Returns a failure instead of reporting it. After a lost response, the sign-up may have
   * succeeded.
   */
  signUp(
    body: object,
    caller: Caller,
    allowedStatusCodes: readonly number[] = [],
  ): Promise<Result<PostSubscriptionResponse>> {
    return callForResult(caller, 'post', path`customer/subscriptions`, {
      body,
      codes: Object.fromEntries(allowedStatusCodes.map((code) => [code, 'read'] as const)),
      allowRetry: false,
      allowReauthCancel: true,
      isChange: true,
      read: (data) => PostSubscriptionResponse.fromJson(data),
    });
  }

  /** Returns the customer's current subscriptions. */
  findSubscriptions(
    caller: Caller,
    allowReauthCancel: boolean,
  ): Promise<Result<SubscriptionsResponse>> {
    return SubscriptionService.instance().findCustomerSubscriptions(caller, {
      timeLimit: checkTimeLimit,
      noRetryOnTimeout: true,
      ...silent,
      allowReauthCancel,
    });
  }
}
