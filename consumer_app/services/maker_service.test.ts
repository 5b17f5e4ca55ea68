import { scriptedBackEnd, someCaller } from '../testing/back_end';
import { follow, followRatedMaker, unfollow, unfollowFromList } from './follow_requests';
import { MakerService } from './maker_service';

const service = MakerService.instance();

test('loads a winemaker, or reports an error if the response contains none', async () => {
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

test('sends each kind of follow and unfollow request with the method and path that the back end expects', async () => {
  const { calls } = scriptedBackEnd({
    'GET buddy/follow/customer/a%3Fb': {},
    'DELETE buddy/unfollow/winemaker/ada': {},
    'GET buddy/unfollow/customer/ada': {},
    'POST buddy/follow/winemaker/ada.json': {},
  });
  const outcomes = [
    await follow('customer', 'a?b', someCaller),
    await unfollow('winemaker', 'ada', someCaller),
    await unfollowFromList('customer', 'ada', someCaller),
    await followRatedMaker('ada', someCaller),
  ];
  expect(outcomes).toEqual(calls.map(() => 'done'));
  expect(calls).toHaveLength(4);
});
