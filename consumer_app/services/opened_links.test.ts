import { Customer } from '../model/customer';
import { universalLinks } from '../platform/universal_links.fake';
import { doubleTapWindow } from '../shared/double_taps';
import { endLifetime } from '../shared/singletons';
import { scriptedBackEnd, someCaller } from '../testing/back_end';
import { startSession } from '../testing/session';
import { openedLinks } from './opened_links';
import { HttpService } from './http_service';

const nextFrame = () => new Promise((resolve) => setTimeout(resolve, 120));

async function startApp(initial?: string) {
  const { session } = scriptedBackEnd({ 'GET wines': {} });
  await startSession(session, 'token');
  universalLinks.initial = initial;
  openedLinks();
  const followed: string[] = [];
  /** Shows the tabs, as after a sign-in. Returns a function that closes them, as at the end of the session. */
  const openShell = async () => {
    const stop = openedLinks().deliverTo((link, wasAppOpen) => {
      followed.push(wasAppOpen ? `${link} later` : link);
    });
    await nextFrame();
    return stop;
  };
  const useSession = () => HttpService.instance().get('https://back.end/wines', someCaller);
  return { followed, openShell, session, useSession };
}

afterEach(() => {
  endLifetime('app');
  universalLinks.reset();
});

test('opens the link that launched the app only once, even if the customer signs out and in again', async () => {
  const { followed, openShell, session } = await startApp('/wines/rioja');
  const closeShell = await openShell();
  await session.logout();
  closeShell();
  await openShell();
  expect(followed).toEqual(['/wines/rioja']);
});

test('opens only the latest link if the customer has followed several before signing in', async () => {
  const { followed, openShell } = await startApp('/wines/rioja');
  await nextFrame();
  universalLinks.open('/wines/cava');
  universalLinks.open('/wines/port');
  await openShell();
  universalLinks.open('/basket');
  await nextFrame();
  expect(followed).toEqual(['/wines/port later', '/basket later']);
});

test('ignores the second tap of a double tap on a link, but no other tap', async () => {
  const { followed, openShell } = await startApp();
  await openShell();
  for (let tap = 0; tap < 2; tap++) {
    universalLinks.open('/basket');
    await nextFrame();
  }
  universalLinks.open('/wines/port');
  await nextFrame();
  universalLinks.open('/basket');
  await nextFrame();
  expect(followed).toEqual(['/basket later', '/wines/port later', '/basket later']);

  await new Promise((resolve) => setTimeout(resolve, doubleTapWindow));
  universalLinks.open('/basket');
  await nextFrame();
  expect(followed).toHaveLength(4);
});

type App = Awaited<ReturnType<typeof startApp>>;

test.each<[string, (app: App) => unknown, string[]]>([
  ['the session had already expired', () => {}, ['/wines/rioja', '/wines/rioja']],
  ['the session was valid', ({ useSession }) => useSession(), ['/wines/rioja']],
  [
    'another customer has signed in',
    ({ session }) => session.storeCustomer(new Customer({ id: 8 })),
    ['/wines/rioja'],
  ],
])(
  'opens a link again after the next sign-in only if the session had expired before the link was first opened: %s',
  async (_, beforeEnd, expected) => {
    const app = await startApp('/wines/rioja');
    const endSession = await app.openShell();
    await beforeEnd(app);
    endSession();
    const endNextSession = await app.openShell();
    await app.useSession();
    endNextSession();
    await app.openShell();
    expect(app.followed).toEqual(expected);
  },
);
