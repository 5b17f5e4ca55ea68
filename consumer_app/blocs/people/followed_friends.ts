import type { Buddy } from '../../model/buddy';
import type { SharedToggles } from '../pieces/shared_toggles';
import { FollowedMakers } from '../winemaker/followed_makers';
import { FollowedPeople } from './followed_people';

/**
 * Returns the toggles that show whom the customer follows: winemakers if `isWinemaker` is true, and other customers if
 * not.
 */
export const followTogglesFor = ({
  isWinemaker,
}: Pick<Buddy, 'isWinemaker'>): SharedToggles<never> =>
  isWinemaker ? FollowedMakers.instance() : FollowedPeople.instance();

/** Returns a number that grows each time the customer follows or unfollows someone, on any page. */
export const followRevision = (): number =>
  FollowedPeople.instance().revision + FollowedMakers.instance().revision;

/** Resolves when no follow or unfollow request is in flight. */
export const waitForFollowRequests = (): Promise<unknown> =>
  Promise.all([FollowedPeople.instance().settle(), FollowedMakers.instance().settle()]);

/** Loads people and winemakers, and updates the toggles that show whether the customer follows them. */
export function readFriends<T>(
  load: () => Promise<T | undefined>,
  friendsOf: (response: T) => readonly Buddy[],
): Promise<T | undefined> {
  const people = (response: T) => friendsOf(response).filter(({ isWinemaker }) => !isWinemaker);
  const makers = (response: T) => friendsOf(response).filter(({ isWinemaker }) => isWinemaker);
  return FollowedPeople.instance().read(() => FollowedMakers.instance().read(load, makers), people);
}
