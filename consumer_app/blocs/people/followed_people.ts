import { follow, unfollow } from '../../services/follow_requests';
import { callBackEnd, quietly } from '../../services/http/back_end_call';
import { flag, object, optional } from '../../shared/json_model';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import { path } from '../../shared/web_address';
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
      read: (urlString, caller) =>
        callBackEnd(caller, 'get', path`customer/${urlString}/profile`, {
          ...quietly,
          read: (data) => optional(flag, object(object(data).profile).iFollowThisCustomer) ?? false,
        }),
    });
  }
}

export const followedPeopleProvider = singletonProvider(FollowedPeople.instance);
