import type { Caller } from '../blocs/bloc_event_state_base';
import { path } from '../shared/url';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';

type Followed = 'customer' | 'winemaker';

/**
 * Follows or unfollows a customer or winemaker. The back end has several requests for this, with different methods and
 * paths, and each feature must use its own.
 */
type FollowRequest = (
  followed: Followed,
  urlString: string,
  caller: Caller,
  options?: ChangeOptions,
) => Promise<ChangeOutcome>;

export const follow: FollowRequest = (followed, urlString, caller, options) =>
  changeAtBackEnd(caller, 'get', path`buddy/follow/${followed}/${urlString}`, {
    refusesDuplicates: true,
    ...options,
  });

export const unfollow: FollowRequest = (followed, urlString, caller, options) =>
  changeAtBackEnd(caller, 'delete', path`buddy/unfollow/${followed}/${urlString}`, {
    refusesDuplicates: true,
    ...options,
  });

/**
 * Unfollows a person or winemaker in a list of friends. A successful response confirms this even without a
 * `responseCode`.
 */
export const unfollowFromList: FollowRequest = (followed, urlString, caller, options) =>
  changeAtBackEnd(caller, 'get', path`buddy/unfollow/${followed}/${urlString}`, {
    refusesDuplicates: true,
    ...options,
    requiresResponseCode: false,
  });

/** Follows the winemaker of a wine that the customer has just rated. */
export const followRatedMaker = (urlString: string, caller: Caller, options?: ChangeOptions) =>
  changeAtBackEnd(caller, 'post', path`buddy/follow/winemaker/${`${urlString}.json`}`, {
    refusesDuplicates: true,
    ...options,
  });
