import type { Buddy } from '../../model/buddy';
import type { SharedChoices } from '../pieces/shared_choices';
import { FollowedMakers } from '../winemaker/followed_makers';
import { FollowedPeople } from './followed_people';

/** Where it stands whether the customer follows this one. */
export const choicesAbout = ({ isWinemaker }: Pick<Buddy, 'isWinemaker'>): SharedChoices =>
  isWinemaker ? FollowedMakers.instance() : FollowedPeople.instance();

/** Grows whenever the customer follows somebody, or leaves them, on any page. */
export const countFollowChanges = (): number =>
  FollowedPeople.instance().begin() + FollowedMakers.instance().begin();

/** Once the shop knows of every change. */
export const settleFollowed = (): Promise<unknown> =>
  Promise.all([FollowedPeople.instance().settle(), FollowedMakers.instance().settle()]);

/**
 * To be called before friends are asked for. What it gives keeps what their records say about following them,
 * unless the customer has changed it meanwhile.
 */
export function beginFollowed(): (buddies: readonly Buddy[]) => void {
  const people = FollowedPeople.instance().begin();
  const makers = FollowedMakers.instance().begin();
  return (buddies) => {
    for (const buddy of buddies) {
      const { iFollowThisBuddy, isWinemaker, urlString } = buddy;
      if (urlString === undefined || iFollowThisBuddy === undefined) continue;
      choicesAbout(buddy).hold(urlString, iFollowThisBuddy, isWinemaker ? makers : people);
    }
  };
}
