import type { Buddy } from '../../model/buddy';
import type { SharedToggles } from '../pieces/shared_toggles';
import { FollowedMakers } from '../winemaker/followed_makers';
import { FollowedPeople } from './followed_people';

/** Where it stands whether the customer follows this one. */
export const followTogglesFor = ({
  isWinemaker,
}: Pick<Buddy, 'isWinemaker'>): SharedToggles<never> =>
  isWinemaker ? FollowedMakers.instance() : FollowedPeople.instance();

/** Grows whenever the customer follows somebody, or leaves them, on any page. */
export const countFollowChanges = (): number =>
  FollowedPeople.instance().changeCount + FollowedMakers.instance().changeCount;

/** Once the shop knows of every change. */
export const waitForFollowRequests = (): Promise<unknown> =>
  Promise.all([FollowedPeople.instance().settle(), FollowedMakers.instance().settle()]);

/** Loads friends, among whom there can be winemakers, and takes up what is said about following them. */
export function readFriends<T>(
  load: () => Promise<T | undefined>,
  friendsOf: (found: T) => readonly Buddy[],
): Promise<T | undefined> {
  const people = (found: T) => friendsOf(found).filter(({ isWinemaker }) => !isWinemaker);
  const makers = (found: T) => friendsOf(found).filter(({ isWinemaker }) => isWinemaker);
  return FollowedPeople.instance().read(() => FollowedMakers.instance().read(load, makers), people);
}
