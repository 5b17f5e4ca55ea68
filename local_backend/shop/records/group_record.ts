import type { CustomerState } from '../customer_state.ts';
import type { Group } from '../seed/groups.ts';
import { slugOf } from '../seed/words.ts';
import { daysFromNow } from './dates.ts';

export function groupRecord(group: Group, { details }: CustomerState) {
  const { about, id, memberCount, name, postCount, startedBy, urlString } = group;
  const isMember = startedBy === `${details.firstName} ${details.lastName}`;
  return {
    id,
    name,
    urlString,
    memberCount,
    postCount,
    isPublic: true,
    type: 'CUSTOMER',
    tasterProfileMessage: about ?? null,
    createdByName: startedBy,
    createdByUrl: slugOf(startedBy),
    createDate: daysFromNow(-900 + (id % 100) * 20),
    lastPosted: postCount > 0 ? daysFromNow(-(id % 9)) : null,
    iAmInThisGroup: isMember,
    allowPost: isMember,
    receiveWallposts: isMember,
    receivePushMessages: false,
    receiveEmails: isMember,
  };
}
