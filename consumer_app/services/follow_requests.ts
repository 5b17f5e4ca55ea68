import type { BlocEvent, EventReceiver } from '../blocs/bloc_event_state_base';
import type { HttpReply } from '../shared/http_client';
import { pathSegment } from '../shared/web_address';
import { AuthService } from './auth_service';
import { HttpService } from './http_service';

type Followed = 'customer' | 'winemaker';

/**
 * The back end knows four requests for following and leaving somebody. They differ in method and
 * path, and each feature has to send its own.
 */
type FollowRequest = (
  followed: Followed,
  urlString: string,
  event?: BlocEvent,
  bloc?: EventReceiver,
) => Promise<HttpReply | undefined>;

const address = (action: 'follow' | 'unfollow', followed: Followed, name: string) =>
  AuthService.instance().buildAuthenticatedUrl(`buddy/${action}/${followed}/${name}`);

export const follow: FollowRequest = (followed, urlString, event, bloc) =>
  HttpService.instance().get(address('follow', followed, pathSegment(urlString)), event, bloc);

export const unfollow: FollowRequest = (followed, urlString, event, bloc) =>
  HttpService.instance().delete(address('unfollow', followed, pathSegment(urlString)), event, bloc);

/** From the lists of friends. */
export const unfollowFromList: FollowRequest = (followed, urlString, event, bloc) =>
  HttpService.instance().get(address('unfollow', followed, pathSegment(urlString)), event, bloc);

/** After a rating, for the maker of the wine. */
export const followRatedMaker = (urlString: string, event?: BlocEvent, bloc?: EventReceiver) => {
  const name = pathSegment(`${urlString}.json`);
  return HttpService.instance().post(address('follow', 'winemaker', name), event, bloc);
};
