import { facebookLogin } from '../platform/facebook_login.fake';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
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

const linkCall = 'POST buddy/connect/facebook';
const unlinkCall = 'POST buddy/disconnect/facebook';
const statusCall = 'GET buddy/connect/status';
const [emma, daniel] = ['emma.harding@example.com', 'daniel.okafor@example.com'];

afterEach(() => facebookLogin.reset());
afterEach(() => void jest.useRealTimers());

const linked = ['facebookAuthenticated', 'socialMediaConnectionSucceeded'];

test.each<
  [string, new () => SocialMediaEvent, string, Record<string, ResponseOrHandler>, string[], number]
>([
  ['finds that a Facebook account is linked', Check, emma, {}, ['facebookAuthenticated'], 0],
  ['finds that no Facebook account is linked', Check, daniel, {}, [], 0],
  [
    "fails if the app can't load whether an account is linked",
    Check,
    emma,
    { [statusCall]: noResponse },
    ['hasNetworkFailure'],
    0,
  ],
  ['links a Facebook account', Link, daniel, {}, linked, 0],
  [
    'reports a failure if linking gets no response',
    Link,
    daniel,
    { [linkCall]: noResponse },
    ['hasNetworkFailure'],
    1,
  ],
  [
    'reports the reason if linking is refused',
    Link,
    daniel,
    { [linkCall]: { status: 409 } },
    [],
    1,
  ],
  ['unlinks a Facebook account', Unlink, emma, {}, ['socialMediaDisconnectionSucceeded'], 0],
  [
    'keeps the account linked if unlinking gets no response',
    Unlink,
    emma,
    { [unlinkCall]: noResponse },
    ['facebookAuthenticated', 'socialMediaDisconnectionFailed'],
    0,
  ],
  [
    'keeps the account linked if the session has expired',
    Unlink,
    emma,
    { [unlinkCall]: { status: 401 } },
    ['facebookAuthenticated'],
    1,
  ],
])('%s', async (_, Event, emailAddress, responses, flags, reportCount) => {
  const { reports, tracked } = await localShop(responses, { emailAddress });
  jest.useFakeTimers();
  const states = await statesAfter(new SocialMediaBloc(), new Event());
  expect(states.map(flagsSet)).toEqual([['isFetching'], flags]);
  expect(reports).toHaveLength(reportCount);
  const properties = tracked.map((each) => (each as HeapEventTrack).properties?.());
  expect(JSON.stringify(properties)).not.toContain('facebook-token');
});

test('links no account if the customer cancels the Facebook login', async () => {
  const { calls } = await localShop();
  facebookLogin.result = { status: 'cancelled' };
  const states = await statesAfter(new SocialMediaBloc(), new Link());
  expect(flagsSet(states[1]!)).toEqual(['socialMediaConnectionFailed']);
  expect(calls).toEqual([]);
});

test('shows a Facebook account as linked if the back end has linked it, but the response is lost', async () => {
  const { control } = await localShop({}, { emailAddress: daniel });
  await control('fault', { method: 'POST', path: 'buddy/connect/facebook', fault: 'lost' });
  const states = await statesAfter(new SocialMediaBloc(), new Link());
  expect(flagsSet(states[1]!)).toEqual(linked);
});
