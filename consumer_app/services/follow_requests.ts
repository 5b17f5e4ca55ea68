import type { Caller } from '../blocs/bloc_event_state_base';
import { path } from '../shared/url';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';

type Followed = 'customer' | 'winemaker';

/**
 * The back end knows four requests for following and leaving somebody. They differ in method and
 * path, and each feature has to send its own.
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

/** From the lists of friends. Its answer need not say yes. */
export const unfollowFromList: FollowRequest = (followed, urlString, caller, options) =>
  changeAtBackEnd(caller, 'get', path`buddy/unfollow/${followed}/${urlString}`, {
    refusesDuplicates: true,
    ...options,
    needsConfirmation: false,
  });

/** After a rating, for the maker of the wine. */
export const followRatedMaker = (urlString: string, caller: Caller, options?: ChangeOptions) =>
  changeAtBackEnd(caller, 'post', path`buddy/follow/winemaker/${`${urlString}.json`}`, {
    refusesDuplicates: true,
    ...options,
  });
