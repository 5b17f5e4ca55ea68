import { ok, refused, type BackendResponse } from '../server/backend_response.ts';
import { route, type SignedInRequest } from '../server/route.ts';
import type { CustomerState } from '../shop/customer_state.ts';
import { rawNameOf } from '../shop/records/wall_post_record.ts';

const pageSize = 20;
const maxAddresses = 40;

export const friendRoutes = [
  route('GET', 'buddy/customer/{url}/newfollowing', (request) => {
    const { customer, shop } = request;
    const people = shop.customers.filter(({ details }) =>
      customer.followed.has(`customer/${details.urlString}`),
    );
    // The real back end sends null for `iFollowThisBuddy` in this list, where the value would always be true.
    return pageOf(
      people.map((person) => ({ ...recordOf(person), iFollowThisBuddy: null })),
      request,
    );
  }),

  route('GET', 'buddy/customer/{url}/newfollowers', (request) => {
    const { customer, shop } = request;
    const ownPath = `customer/${customer.details.urlString}`;
    const people = shop.customers.filter(({ followed }) => followed.has(ownPath));
    return pageOf(
      people.map((person) => recordOf(person, customer)),
      request,
    );
  }),

  route('GET', 'buddy/customer/{url}/winemakers', (request) => {
    const { customer, shop } = request;
    const makers = [...customer.followed].flatMap((address) => {
      const [kind, url = ''] = address.split('/');
      const maker = kind === 'winemaker' ? shop.catalogue.makerAt(url) : undefined;
      return maker ? [{ name: maker.name, urlString: url, itemType: 'winemaker' }] : [];
    });
    return pageOf(makers, request);
  }),

  route('POST', 'buddy/findFriends/email', ({ customer, query, shop }) => {
    const addresses = (query.get('emailAddresses') ?? '').toLowerCase().split(', ');
    if (addresses.length > maxAddresses) return refused(400, 'These are too many addresses.');
    const people = addresses.map((address) => shop.customerByEmail(address));
    const customers = people.filter((person) => person !== undefined);
    const isFollowed = ({ details }: CustomerState) =>
      customer.followed.has(`customer/${details.urlString}`);
    const unknownAddresses = addresses.filter((_, index) => !people[index]);
    const isInvited = (address: string) => customer.invited.has(address);
    return ok({
      notRegistered: unknownAddresses.filter((address) => !isInvited(address)),
      alreadyInvited: unknownAddresses.filter(isInvited),
      alreadyHere: customers
        .filter((person) => !isFollowed(person))
        .map((person) => recordOf(person, customer)),
      alreadyBuddy: customers.filter(isFollowed).map((person) => recordOf(person, customer)),
    });
  }),

  route('POST', 'buddy/inviteFriends/email', ({ customer, query }) => {
    const address = query.get('destEmail') ?? '';
    if (!address.includes('@')) return refused(400, `Nobody can write to ${address}.`);
    customer.invited.add(address.toLowerCase());
    return ok();
  }),

  route('POST', 'buddy/inviteFriends/copyInvite', () => ok()),
];

function recordOf({ details }: CustomerState, customer?: CustomerState) {
  const { urlString } = details;
  return {
    name: rawNameOf(details),
    urlString,
    itemType: 'customer',
    iFollowThisBuddy: customer?.followed.has(`customer/${urlString}`),
  };
}

function pageOf(buddies: object[], request: SignedInRequest<'url'>): BackendResponse {
  const { customer, params, query } = request;
  if (params.url !== customer.details.urlString) return refused(403, 'These are not your friends.');
  const start = Number(query.get('firstResult'));
  const end = start + pageSize;
  return ok({ buddies: buddies.slice(start, end), moreToLoad: end < buddies.length });
}
