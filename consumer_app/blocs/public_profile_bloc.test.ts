import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  PublicProfileEventFetch,
  PublicProfileEventFollow,
} from './events/bloc_public_profile_event';
import { FollowedPeople } from './people/followed_people';
import { PublicProfileBloc } from './public_profile_bloc';

afterEach(() => endLifetime('customer'));
afterEach(() => void jest.useRealTimers());

const followCall = 'GET buddy/follow/customer/priya-nair';
const follow = new PublicProfileEventFollow('priya-nair', true);

async function openProfile(urlString = 'priya-nair') {
  const shop = await localShop();
  const bloc = new PublicProfileBloc();
  await statesAfter(bloc, new PublicProfileEventFetch(urlString));
  const toggle = FollowedPeople.instance().toggleFor('priya-nair');
  return { ...shop, bloc, toggle, emma: shop.shop.shop.customers[0]! };
}

type OwnResponse = Awaited<ReturnType<typeof localShop>>['ownResponse'];

test.each<[string, (ownResponse: OwnResponse) => ResponseOrHandler, boolean, number]>([
  ['saved', (ownResponse) => ownResponse, true, 0],
  ['refused', () => ({ status: 403 }), false, 1],
  ['refused with HTTP status 200', () => ({ body: '{"metaData":{"responseCode":400}}' }), false, 1],
  ['lost before it arrives', () => noResponse, false, 1],
  [
    'saved after the connection was lost',
    (ownResponse) => (request) => {
      setTimeout(() => void ownResponse(request), 8_000);
      return noResponse();
    },
    true,
    0,
  ],
  [
    'saved, but its response is lost',
    (ownResponse) => async (request) => ownResponse(request).then(noResponse),
    true,
    0,
  ],
  [
    'sent twice by the OS',
    (ownResponse) => async (request) => ownResponse(request).then(() => ownResponse(request)),
    true,
    0,
  ],
])(
  'shows whether the customer follows a person when the request to follow them is %s',
  async (_, responseFor, isFollowed, dialogCount) => {
    const { responses, bloc, emma, ownResponse, reports, toggle } = await openProfile();
    responses[followCall] = responseFor(ownResponse);
    jest.useFakeTimers();
    const shown: boolean[] = [];
    const stop = FollowedPeople.instance().state.subscribe(() => shown.push(toggle.shown));
    await statesAfter(bloc, follow);
    stop();
    expect(shown).toEqual([true, isFollowed]);
    expect(emma.followed.has('customer/priya-nair')).toBe(isFollowed);
    expect(reports).toHaveLength(dialogCount);
    // A failed request to follow must not replace the loaded profile with an error.
    expect(bloc.publicProfile).toMatchObject({ value: { name: 'Priya Nair' }, hasFailed: false });
  },
);

test('stops the spinner of "Follow" within 51 s if there is no response', async () => {
  const { responses, bloc, reports, toggle } = await openProfile();
  responses[followCall] = responses['GET customer/priya-nair/profile'] = () =>
    new Promise(() => {});
  jest.useFakeTimers();
  bloc.emitEvent(follow);
  await jest.advanceTimersByTimeAsync(51_000);
  expect(toggle).toMatchObject({ isSaving: false, shown: false });
  expect(reports).toHaveLength(1);
});

test('ignores further taps on "Follow" while the first one is being saved, even on another page', async () => {
  const { bloc, calls, holdResponses, toggle } = await openProfile();
  const releaseFollow = holdResponses(followCall);
  const releaseProfile = holdResponses('GET customer/priya-nair/profile');
  const other = new PublicProfileBloc();
  await statesAfter(other, new PublicProfileEventFetch('priya-nair'));
  bloc.emitEvent(follow);
  bloc.emitEvent(follow);
  await settled();
  other.emitEvent(new PublicProfileEventFollow('priya-nair', false));
  await settled();
  expect(toggle).toMatchObject({ isSaving: true, shown: true });
  await releaseFollow(0);
  await releaseProfile(0);
  expect(other.publicProfile.value).toMatchObject({ iFollowThisCustomer: false });
  expect(toggle).toMatchObject({ isSaving: false, shown: true });
  expect(calls.filter((each) => each.includes('buddy/'))).toEqual([followCall]);
});

test('unfollows a reported person, even if the request to follow them is still in flight', async () => {
  const { bloc, calls, emma, holdResponses, toggle } = await openProfile();
  const releaseFollow = holdResponses(followCall);
  await statesAfter(bloc, follow);
  await statesAfter(bloc, new PublicProfileEventFollow('priya-nair', false, true));
  await releaseFollow(0);
  expect(calls.slice(-2)).toEqual([followCall, 'DELETE buddy/unfollow/customer/priya-nair']);
  expect(toggle).toMatchObject({ isSaving: false, shown: false });
  expect(emma.followed.has('customer/priya-nair')).toBe(false);

  endLifetime('customer');
  await statesAfter(bloc, follow);
  // Nothing is sent in the next customer's session.
  expect(calls).toHaveLength(3);
});

test.each([
  ['hannah-birch', 'private', false, 0],
  ['nobody-at-all', undefined, true, 1],
])(
  'shows an error for an unknown customer, but not for a private profile: %s',
  async (urlString, value, hasFailed, dialogCount) => {
    const { bloc, reports } = await openProfile(urlString);
    expect(bloc.publicProfile).toMatchObject({ value, hasFailed, isLoading: false });
    expect(reports).toHaveLength(dialogCount);
  },
);
