import type { CustomerState } from '../customer_state.ts';
import type { Group } from '../seed/groups.ts';
import type { Shop } from '../shop.ts';
import { daysFromNow } from './dates.ts';
import { nameOf } from './wall_post_record.ts';

export function groupRecord(group: Group, { groups }: CustomerState, shop: Shop) {
  const { about, id, name, startedBy, urlString } = group;
  const belongs = groups.has(urlString);
  return {
    id,
    name,
    urlString,
    memberCount: membersOf(group, shop),
    postCount: group.postCountBefore + shop.walls.on('group', urlString).length,
    isPublic: true,
    type: 'CUSTOMER',
    tasterProfileMessage: about,
    createdByName: nameOf(shop, startedBy),
    createdByUrl: startedBy,
    createDate: beganAt(group),
    lastPosted: lastPostOf(group, shop) ?? null,
    iAmInThisGroup: belongs,
    allowPost: belongs,
    receiveWallposts: belongs,
    receivePushMessages: false,
    receiveEmails: belongs,
  };
}

export const membersOf = ({ memberCountBefore, urlString }: Group, { customers }: Shop): number =>
  memberCountBefore + customers.filter(({ groups }) => groups.has(urlString)).length;

export const beganAt = ({ id }: Group): number => daysFromNow(-900 + ((id * 37) % 100) * 8);

export const lastPostOf = ({ urlString }: Group, { walls }: Shop): number | undefined =>
  walls.on('group', urlString)[0]?.postedAt;
