import type { Caller } from '../blocs/bloc_event_state_base';
import { path } from '../shared/web_address';
import type { Path } from '../shared/web_address';
import { callBackEnd, isDone } from './http/back_end_call';

type Followed = 'customer' | 'winemaker';

/**
 * The back end knows four requests for following and leaving somebody. They differ in method and
 * path, and each feature has to send its own. The answer is whether it was done.
 */
type FollowRequest = (
  followed: Followed,
  urlString: string,
  caller: Caller,
) => Promise<boolean | undefined>;

const send = (caller: Caller, method: 'get' | 'post' | 'delete', address: Path) =>
  callBackEnd(caller, method, address, { read: isDone });

export const follow: FollowRequest = (followed, urlString, caller) =>
  send(caller, 'get', path`buddy/follow/${followed}/${urlString}`);

export const unfollow: FollowRequest = (followed, urlString, caller) =>
  send(caller, 'delete', path`buddy/unfollow/${followed}/${urlString}`);

/** From the lists of friends. */
export const unfollowFromList: FollowRequest = (followed, urlString, caller) =>
  send(caller, 'get', path`buddy/unfollow/${followed}/${urlString}`);

/** After a rating, for the maker of the wine. */
export const followRatedMaker = (urlString: string, caller: Caller) =>
  send(caller, 'post', path`buddy/follow/winemaker/${`${urlString}.json`}`);
