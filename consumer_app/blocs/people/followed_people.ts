import type { Buddy } from '../../model/buddy';
import { PublicProfile } from '../../model/public_profile';
import { follow, unfollow } from '../../services/follow_requests';
import { FriendsService } from '../../services/friends_service';
import { silentWithTimeout } from '../../services/http/back_end_call';
import { PeopleService } from '../../services/people_service';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import type { Caller } from '../bloc_event_state_base';
import { FriendsEventFetchType } from '../events/bloc_friends_event';
import { fetchAtLeast } from '../pieces/fetch_at_least';
import { SharedToggles } from '../pieces/shared_toggles';

/**
 * The "Follow" toggles for other customers, by the `urlString` of the followed person. All pages share these toggles,
 * so that profiles, lists of friends and contacts show the same.
 */
export class FollowedPeople extends SharedToggles<Buddy | PublicProfile> {
  static readonly instance = singleton('customer', () => new FollowedPeople());

  constructor() {
    super({
      save: (urlString, isFollowed, caller, changeOptions) =>
        (isFollowed ? follow : unfollow)('customer', urlString, caller, changeOptions),
      togglesIn(person) {
        const isFollowed =
          person instanceof PublicProfile
            ? (person.iFollowThisCustomer ?? false)
            : person.iFollowThisBuddy;
        return [[person.urlString, isFollowed]];
      },
      async lookUp(urlString, caller) {
        const profile = await PeopleService.instance().fetchProfile(
          urlString,
          caller,
          silentWithTimeout,
        );
        if (profile instanceof PublicProfile) return profile.iFollowThisCustomer ?? false;
        return profile === 'private' ? isAmongFollowed(urlString, caller) : undefined;
      },
    });
  }
}

/**
 * Checks whether the customer follows someone whose profile is private. The profile doesn't say so, so the function
 * searches the list of all people whom the customer follows.
 */
async function isAmongFollowed(urlString: string, caller: Caller): Promise<boolean | undefined> {
  const { CustomersIFollow } = FriendsEventFetchType;
  const fetch = (cursor: number) =>
    FriendsService.instance().fetch(CustomersIFollow, cursor, caller, silentWithTimeout);
  const all = await fetchAtLeast(fetch, 0, Infinity);
  return all?.items.some((buddy) => buddy.urlString === urlString);
}

export const followedPeopleProvider = singletonProvider(FollowedPeople.instance);
