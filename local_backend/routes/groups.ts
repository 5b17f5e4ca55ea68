import { ok, Refusal, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import { beganAt, groupRecord, lastPostOf, membersOf } from '../shop/records/group_record.ts';
import { type Group, seedGroups } from '../shop/seed/groups.ts';
import type { Shop } from '../shop/shop.ts';

const pageSize = 10;

/** The orders in which groups can be sorted: by descending `sortKey`, or by name if `sortKey` isn't set. */
const orders: {
  value: string;
  friendlyName: string;
  sortKey?: (group: Group, shop: Shop) => number;
}[] = [
  { value: 'MEMBERS', friendlyName: 'Most members', sortKey: membersOf },
  {
    value: 'ACTIVITY',
    friendlyName: 'Latest posts',
    sortKey: (group, shop) => lastPostOf(group, shop) ?? 0,
  },
  { value: 'NEWEST', friendlyName: 'Newest groups', sortKey: beganAt },
  { value: 'NAME', friendlyName: 'Name: A to Z' },
];

export const groupRoutes = [
  route('GET', 'groups/list', ({ customer, query, shop }) => {
    const page = Number(query.get('page'));
    const { sortKey } =
      orders.find(({ value }) => value === query.get('filterString')) ?? orders[0]!;
    const groups = seedGroups.toSorted((one, other) =>
      sortKey
        ? sortKey(other, shop) - sortKey(one, shop)
        : one.name.localeCompare(other.name, 'en'),
    );
    return ok({
      currentPage: page,
      totalPages: Math.ceil(groups.length / pageSize),
      groups: groups
        .slice((page - 1) * pageSize, page * pageSize)
        .map((group) => groupRecord(group, customer, shop)),
    });
  }),

  route('GET', 'groups/sortorders', () =>
    ok({ sorts: orders.map(({ friendlyName, value }) => ({ value, friendlyName })) }),
  ),

  route('GET', 'groups/{url}', ({ customer, params, shop }) =>
    ok({ group: groupRecord(groupAt(params.url), customer, shop) }),
  ),

  route('GET', 'groups/{url}/join', ({ customer, params }) => {
    const { urlString } = groupAt(params.url);
    if (customer.groups.has(urlString)) return refused(409, 'You are in this group already.');
    customer.groups.add(urlString);
    return ok();
  }),

  route('GET', 'groups/{url}/leave', ({ customer, params }) => {
    const wasMember = customer.groups.delete(groupAt(params.url).urlString);
    return wasMember ? ok() : refused(409, 'You are not in this group.');
  }),

  route('GET', 'customer/groups/list', ({ customer, shop }) =>
    ok({
      groups: seedGroups
        .filter(({ urlString }) => customer.groups.has(urlString))
        .map((group) => groupRecord(group, customer, shop)),
    }),
  ),
];

function groupAt(url: string): Group {
  const group = seedGroups.find(({ urlString }) => urlString === url);
  if (!group) throw new Refusal(refused(404, 'There is no such group.'));
  return group;
}
