import { PublicProfile } from '../../model/public_profile';
import { follow, unfollow } from '../../services/follow_requests';
import { quietlyAndSoon } from '../../services/http/back_end_call';
import { PeopleService } from '../../services/people_service';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import { SharedChoices } from '../pieces/shared_choices';

/**
 * Which other customers this one follows, by their `urlString`. Profiles, lists of friends and contacts show the
 * same.
 */
export class FollowedPeople extends SharedChoices {
  static readonly instance = singleton('customer', () => new FollowedPeople());

  constructor() {
    super({
      save: (urlString, isFollowed, caller, check) =>
        (isFollowed ? follow : unfollow)('customer', urlString, caller, check),
      async read(urlString, caller) {
        const profile = await PeopleService.instance().fetchProfile(
          urlString,
          caller,
          quietlyAndSoon,
        );
        return profile instanceof PublicProfile
          ? (profile.iFollowThisCustomer ?? false)
          : undefined;
      },
    });
  }
}

export const followedPeopleProvider = singletonProvider(FollowedPeople.instance);
