import type { Caller } from '../blocs/bloc_event_state_base';
import { FriendsEventFetchType } from '../blocs/events/bloc_friends_event';
import type { Page } from '../blocs/pieces/paged_list';
import type { Buddy } from '../model/buddy';
import { FriendsResponse } from '../model/friends_response';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { AuthService } from './auth_service';
import { callBackEnd } from './http/back_end_call';
import type { ReportOptions } from './http/result';

const listPaths: Readonly<Record<FriendsEventFetchType, string>> = {
  [FriendsEventFetchType.CustomersIFollow]: 'newfollowing',
  [FriendsEventFetchType.CustomersWhoFollowMe]: 'newfollowers',
  [FriendsEventFetchType.WinemakersIFollow]: 'winemakers',
};

/** Loads the people and winemakers that the customer follows, and the customer's followers. */
export class FriendsService {
  private static readonly shared = new FriendsService();

  static instance(): FriendsService {
    return this.shared;
  }

  /** Returns one page of a list. `firstResult` is the position of the page's first entry, counted from 0. */
  async fetch(
    type: FriendsEventFetchType,
    firstResult: number,
    caller: Caller,
    options: ReportOptions = {},
  ): Promise<Page<Buddy, number> | undefined> {
    const { urlString = '' } = AuthService.instance();
    const response = await callBackEnd(
      caller,
      'get',
      path`buddy/customer/${urlString}/${listPaths[type]}`,
      {
        ...options,
        query: { firstResult: String(firstResult) },
        read: (data) => FriendsResponse.fromJson(data),
      },
    );
    if (!response) return undefined;
    const { buddies = [], moreToLoad = false } = response;
    const items = definedItems(buddies);
    if (type !== FriendsEventFetchType.CustomersWhoFollowMe) {
      for (const buddy of items) buddy.iFollowThisBuddy = true;
    }
    return { items, next: moreToLoad ? firstResult + buddies.length : undefined };
  }
}
