import { scriptedBackEnd, someCaller } from '../testing/back_end';
import { follow, unfollow, unfollowFromList } from './follow_requests';
import { MakerService } from './maker_service';

const service = MakerService.instance();

test('fetches a maker with or without products', async () => {
  const { calls, reports } = scriptedBackEnd({
    'GET winemaker/ada-lowe': { data: { maker: { firstName: 'Ada' } } },
    'GET winemaker/nobody': { data: {} },
  });
  expect(await service.fetchMaker('ada-lowe', false, someCaller)).toMatchObject({
    firstName: 'Ada',
  });
  expect(reports).toEqual([]);
  expect(await service.fetchMaker('nobody', true, someCaller)).toBeUndefined();
  expect(reports).toHaveLength(1);
  expect(calls).toEqual([
    'GET winemaker/ada-lowe?loadProducts=false',
    'GET winemaker/nobody?loadProducts=true',
  ]);
});

test.each([
  [{}, true, 0],
  [{ status: 201 }, false, 0],
  [{ body: '[]' }, false, 1],
  [{ status: 500 }, false, 1],
])('following a maker answered by %j', async (reply, isFollowed, reported) => {
  const { reports } = scriptedBackEnd({ 'POST buddy/follow/winemaker/ada-lowe.json': reply });
  expect(await service.followMaker('ada-lowe', someCaller)).toBe(isFollowed);
  expect(reports).toHaveLength(reported);
});

test('each feature follows by the request that the back end expects of it', async () => {
  const { calls } = scriptedBackEnd({
    'GET buddy/follow/customer/a%2Fb': {},
    'DELETE buddy/unfollow/winemaker/ada': {},
    'GET buddy/unfollow/customer/ada': {},
  });
  await follow('customer', 'a/b', someCaller);
  await unfollow('winemaker', 'ada', someCaller);
  await unfollowFromList('customer', 'ada', someCaller);
  expect(calls).toHaveLength(3);
});
