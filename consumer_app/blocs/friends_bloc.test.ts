import { Buddy } from '../model/buddy';
import { noResponse } from '../testing/back_end';
import type { ScriptedResponse } from '../testing/back_end';
import { endLifetime } from '../shared/singletons';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  FriendsEventFetch,
  FriendsEventFetchNextPage,
  FriendsEventFetchType,
  FriendsEventFollow,
  FriendsEventReturn,
} from './events/bloc_friends_event';
import { PublicProfileEventFollow } from './events/bloc_public_profile_event';
import { FriendsBloc } from './friends_bloc';
import { FollowedPeople } from './people/followed_people';
import { PublicProfileBloc } from './public_profile_bloc';

afterEach(() => void jest.useRealTimers());

const { CustomersIFollow, CustomersWhoFollowMe, WinemakersIFollow } = FriendsEventFetchType;
const lists = 'GET buddy/customer/margaret-pell';
const following = `${lists}/newfollowing`;
const margaret = { emailAddress: 'margaret.pell@example.com' };

async function open(type = CustomersIFollow) {
  const shop = await localShop({}, margaret);
  const bloc = new FriendsBloc();
  await statesAfter(bloc, new FriendsEventFetch(type));
  const shown = () => bloc.friends.items?.length;
  return { ...shop, bloc, shown };
}

test('keeps showing the list that was chosen last when the previous list loads late', async () => {
  const { bloc, calls, holdResponses, shown } = await open();
  expect(shown()).toBe(20);
  const release = holdResponses(following);
  bloc.emitEvent(new FriendsEventFetchNextPage());
  bloc.emitEvent(new FriendsEventFetchNextPage());
  await settled();
  await statesAfter(bloc, new FriendsEventFetch(WinemakersIFollow));
  await statesAfter(bloc, new FriendsEventFetch(WinemakersIFollow));
  await release(0);
  expect(bloc.friends.items?.every(({ isWinemaker }) => isWinemaker)).toBe(true);
  expect(shown()).toBe(20);
  expect(calls).toEqual([
    `${following}?firstResult=0`,
    `${following}?firstResult=20`,
    `${lists}/winemakers?firstResult=0`,
  ]);
});

test('keeps the loaded people when the next page fails to load, and can retry that page', async () => {
  const { responses, bloc, reports, shown } = await open();
  responses[following] = noResponse;
  await statesAfter(bloc, new FriendsEventFetchNextPage());
  expect([shown(), bloc.friends.hasFailed, reports.length]).toEqual([20, true, 1]);
  delete responses[following];
  await statesAfter(bloc, new FriendsEventFetch(CustomersIFollow));
  expect([shown(), bloc.friends.hasFailed]).toEqual([40, false]);
});

test('unfollows a person once on a double tap, and then reloads all loaded pages of the list', async () => {
  const { responses, bloc, calls, ownResponse } = await open();
  await statesAfter(bloc, new FriendsEventFetchNextPage());
  const [first, second] = bloc.friends.items!;
  responses[`GET buddy/unfollow/customer/${first!.urlString}`] = async (request) => {
    await ownResponse(request);
    return { body: '{}' };
  };
  calls.length = 0;
  const unfollow = new FriendsEventFollow(first!, false);
  bloc.emitEvent(unfollow);
  await statesAfter(bloc, unfollow);
  expect(calls).toEqual([
    `GET buddy/unfollow/customer/${first!.urlString}`,
    `${following}?firstResult=0`,
    `${following}?firstResult=20`,
  ]);
  expect(bloc.friends.items![0]!.urlString).toBe(second!.urlString);
  expect(bloc.friends.items).toHaveLength(40);
});

test('stops reloading a long list of people when a newer reload begins, and reloads nothing after the page was closed', async () => {
  const { bloc, calls, holdResponses } = await open();
  await statesAfter(bloc, new FriendsEventFetchNextPage());
  const [first, second, third] = bloc.friends.items!;
  const release = holdResponses(following);
  await statesAfter(bloc, new FriendsEventFollow(first!, false));
  await statesAfter(bloc, new FriendsEventFollow(second!, false));
  calls.length = 0;
  await release(0);
  bloc.dispose();
  await release(1);
  await statesAfter(bloc, new FriendsEventFollow(third!, false));
  expect(calls).toEqual([`GET buddy/unfollow/customer/${third!.urlString}`]);
});

test('lists each person once when a new follower shifts the rows between two page loads', async () => {
  const { bloc, shop } = await open(CustomersWhoFollowMe);
  const address = 'customer/margaret-pell';
  shop.shop.customers.find(({ followed }) => !followed.has(address))!.followed.add(address);
  await statesAfter(bloc, new FriendsEventFetchNextPage());
  const shown = bloc.friends.items!.map(({ urlString }) => urlString);
  expect([shown.length, new Set(shown).size]).toEqual([39, 39]);
});

test('removes people from the list after they were unfollowed on their profile', async () => {
  const { responses, bloc, calls, reports, shown } = await open();
  const { urlString = '' } = bloc.friends.items![0]!;
  calls.length = 0;
  await statesAfter(bloc, new FriendsEventReturn());
  expect(calls).toEqual([]);
  await statesAfter(bloc, new FriendsEventFetchNextPage());
  await statesAfter(new PublicProfileBloc(), new PublicProfileEventFollow(urlString, false));
  responses[following] = noResponse;
  await statesAfter(bloc, new FriendsEventReturn());
  expect([shown(), reports.length]).toEqual([40, 0]);
  delete responses[following];
  await statesAfter(bloc, new FriendsEventFetchNextPage());
  expect(shown()).toBe(40);
  expect(bloc.friends.items!.map((buddy) => buddy.urlString)).not.toContain(urlString);
});

test('adds people to the list once the back end has saved that the customer follows them', async () => {
  const { responses, bloc, ownResponse } = await open();
  let release = () => {};
  responses['GET buddy/follow/customer/priya-nair'] = async (request) => {
    await new Promise<void>((resolve) => (release = resolve));
    return (await ownResponse(request)) as ScriptedResponse;
  };
  await statesAfter(new PublicProfileBloc(), new PublicProfileEventFollow('priya-nair', true));
  await statesAfter(bloc, new FriendsEventReturn());
  const names = () => bloc.friends.items!.map(({ urlString }) => urlString);
  expect(names()).not.toContain('priya-nair');
  release();
  await settled();
  expect(names()).toContain('priya-nair');
});

test('unfollows someone with a private profile even if the response is lost', async () => {
  const { responses, bloc, ownResponse, reports } = await open();
  const hannah = new Buddy({ urlString: 'hannah-birch' });
  responses['GET buddy/unfollow/customer/hannah-birch'] = async (request) => {
    await ownResponse(request);
    return noResponse();
  };
  await statesAfter(bloc, new FriendsEventFollow(hannah, false));
  expect(FollowedPeople.instance().toggleFor('hannah-birch').shown).toBe(false);
  expect(reports).toEqual([]);
});

test('shows a person as not followed if the request to follow them never reached the back end', async () => {
  const { responses, bloc, calls, shown } = await open(CustomersWhoFollowMe);
  const follower = bloc.friends.items!.find(({ iFollowThisBuddy }) => iFollowThisBuddy === false)!;
  const before = shown();
  responses[`GET buddy/follow/customer/${follower.urlString}`] = noResponse;
  const tap = new FriendsEventFollow(follower, true);
  jest.useFakeTimers();
  await statesAfter(bloc, tap);
  expect(shown()).toBe(before);
  expect(FollowedPeople.instance().toggleFor(follower.urlString!).shown).toBe(false);

  endLifetime('customer');
  calls.length = 0;
  await statesAfter(bloc, tap);
  // Nothing is sent in the next customer's session.
  expect(calls).toEqual([]);
});
