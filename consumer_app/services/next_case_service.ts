import type { Caller } from '../blocs/bloc_event_state_base';
import { NextCase } from '../model/subscription/next_case';
import { SubscriptionList } from '../model/subscription/subscription_list';
import { path } from '../shared/url';
import { callBackEnd } from './http/back_end_call';
import type { ContentOptions } from './rule_service';

/**
 * Loads the subscriptions and next cases that the home tab shows. Separate from `SubscriptionService`, whose code isn't
 * needed at launch.
 */
export class NextCaseService {
  private static readonly shared = new NextCaseService();

  static instance(): NextCaseService {
    return this.shared;
  }

  fetchSubscriptions(
    caller: Caller,
    options: ContentOptions,
  ): Promise<SubscriptionList | undefined> {
    return callBackEnd(caller, 'get', path`account/subscriptions`, {
      ...options,
      // Some back ends respond with 500 if the customer has no subscriptions. Don't show an error on the home tab then.
      codes: { 500: () => new SubscriptionList() },
      read: (data) => SubscriptionList.fromJson(data),
    });
  }

  fetchNextCase(
    id: number,
    caller: Caller,
    options: ContentOptions,
  ): Promise<NextCase | undefined> {
    return callBackEnd(caller, 'get', path`v2/account/subscriptions/${id}/wines`, {
      ...options,
      read: (data) => NextCase.fromJson(data),
    });
  }
}
