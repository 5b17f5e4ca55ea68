import { ok, refused, type BackendResponse } from '../server/backend_response.ts';
import { route, type SignedInRequest } from '../server/route.ts';

type FollowRequest = SignedInRequest<'kind' | 'url'>;

export const followingRoutes = [
  route('GET', 'buddy/follow/{kind}/{url}', follow),
  route('POST', 'buddy/follow/{kind}/{url}', follow),
  route('GET', 'buddy/unfollow/{kind}/{url}', unfollow),
  route('DELETE', 'buddy/unfollow/{kind}/{url}', unfollow),
];

function follow({ params: { kind, url }, shop, customer }: FollowRequest): BackendResponse {
  const isKnown =
    kind === 'winemaker'
      ? shop.catalogue.makerAt(url) !== undefined
      : kind === 'customer' && shop.customers.some(({ details }) => details.urlString === url);
  if (!isKnown) return refused(404, 'There is nobody of that name.');
  const address = `${kind}/${url}`;
  if (customer.followed.has(address)) return refused(409, 'You follow them already.');
  customer.followed.add(address);
  return ok();
}

function unfollow({ params: { kind, url }, customer }: FollowRequest): BackendResponse {
  const wasFollowed = customer.followed.delete(`${kind}/${url}`);
  return wasFollowed ? ok() : refused(409, 'You do not follow them.');
}
