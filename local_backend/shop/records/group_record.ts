import type { CustomerState } from '../customer_state.ts';
import { type Group, isMember } from '../seed/groups.ts';
import { slugOf } from '../seed/words.ts';
import { daysFromNow } from './dates.ts';

export function groupRecord(group: Group, { details }: CustomerState) {
  const { about, id, memberCount, name, postCount, startedBy, urlString } = group;
  const belongs = isMember(group, details);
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
    iAmInThisGroup: belongs,
    allowPost: belongs,
    receiveWallposts: belongs,
    receivePushMessages: false,
    receiveEmails: belongs,
  };
}
