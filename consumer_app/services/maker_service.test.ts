import { scriptedBackEnd } from '../testing/back_end';
import { follow, unfollow, unfollowFromList } from './follow_requests';
import { MakerService } from './maker_service';

const service = MakerService.instance();

test('fetches a maker with or without products', async () => {
  const { calls, reports } = scriptedBackEnd({
    'GET winemaker/ada-lowe': { data: { maker: { firstName: 'Ada' } } },
    'GET winemaker/nobody': { data: {} },
  });
  expect(await service.fetchMaker(undefined, undefined, false, 'ada-lowe')).toMatchObject({
    firstName: 'Ada',
  });
  expect(reports).toEqual([]);
  expect(await service.fetchMaker(undefined, undefined, true, 'nobody')).toBeUndefined();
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
  expect(await service.followMaker(undefined, undefined, 'ada-lowe')).toBe(isFollowed);
  expect(reports).toHaveLength(reported);
});

test('each feature follows by the request that the back end expects of it', async () => {
  const { calls } = scriptedBackEnd({
    'GET buddy/follow/customer/a%2Fb': {},
    'DELETE buddy/unfollow/winemaker/ada': {},
    'GET buddy/unfollow/customer/ada': {},
  });
  await follow('customer', 'a/b');
  await unfollow('winemaker', 'ada');
  await unfollowFromList('customer', 'ada');
  expect(calls).toHaveLength(3);
});
