import { facebookLogin } from '../platform/facebook_login.fake';
import { noResponse } from '../testing/back_end';
import type { Answer } from '../testing/back_end';
import { flagsSet, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import type { HeapEventTrack } from './events/bloc_heap_event';
import {
  SocialMediaEventCheckStatuses as Check,
  SocialMediaEventDisconnectAccount as Unlink,
  SocialMediaEventLinkAccount as Link,
} from './events/bloc_social_media_event';
import type { SocialMediaEvent } from './events/bloc_social_media_event';
import { SocialMediaBloc } from './social_media_bloc';

const linking = 'POST buddy/connect/facebook';
const unlinking = 'POST buddy/disconnect/facebook';
const status = 'GET buddy/connect/status';
const [emma, daniel] = ['emma.harding@example.com', 'daniel.okafor@example.com'];

afterEach(() => facebookLogin.reset());
afterEach(() => void jest.useRealTimers());

const linked = ['facebookAuthenticated', 'socialMediaConnectionSucceeded'];

test.each<[string, new () => SocialMediaEvent, string, Record<string, Answer>, string[], number]>([
  ['somebody has linked theirs', Check, emma, {}, ['facebookAuthenticated'], 0],
  ['somebody has not', Check, daniel, {}, [], 0],
  ['nobody can tell', Check, emma, { [status]: noResponse }, ['hasNetworkFailure'], 0],
  ['it is linked', Link, daniel, {}, linked, 0],
  [
    'no answer tells that it could not be linked',
    Link,
    daniel,
    { [linking]: noResponse },
    ['hasNetworkFailure'],
    1,
  ],
  ['it is refused', Link, daniel, { [linking]: { status: 409 } }, [], 1],
  ['it is unlinked', Unlink, emma, {}, ['socialMediaDisconnectionSucceeded'], 0],
  [
    'it stays linked',
    Unlink,
    emma,
    { [unlinking]: noResponse },
    ['facebookAuthenticated', 'socialMediaDisconnectionFailed'],
    0,
  ],
  [
    'the session has expired',
    Unlink,
    emma,
    { [unlinking]: { status: 401 } },
    ['facebookAuthenticated'],
    1,
  ],
])('%s', async (_, Event, emailAddress, answers, flags, told) => {
  const { reports, tracked } = await localShop(answers, { emailAddress });
  jest.useFakeTimers();
  const states = await statesAfter(new SocialMediaBloc(), new Event());
  expect(states.map(flagsSet)).toEqual([['isFetching'], flags]);
  expect(reports).toHaveLength(told);
  const properties = tracked.map((each) => (each as HeapEventTrack).properties?.());
  expect(JSON.stringify(properties)).not.toContain('facebook-token');
});

test('whoever leaves Facebook without signing in there links nothing', async () => {
  const { calls } = await localShop();
  facebookLogin.result = { status: 'cancelled' };
  const states = await statesAfter(new SocialMediaBloc(), new Link());
  expect(flagsSet(states[1]!)).toEqual(['socialMediaConnectionFailed']);
  expect(calls).toEqual([]);
});

test('a link whose answer was lost is found', async () => {
  const { control } = await localShop({}, { emailAddress: daniel });
  await control('fault', { method: 'POST', path: 'buddy/connect/facebook', fault: 'lost' });
  const states = await statesAfter(new SocialMediaBloc(), new Link());
  expect(flagsSet(states[1]!)).toEqual(linked);
});
