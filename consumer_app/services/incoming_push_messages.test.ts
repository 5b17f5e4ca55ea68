import { Customer } from '../model/customer';
import { appBadge } from '../platform/app_badge.fake';
import { preferences } from '../platform/preferences.fake';
import type { PushData } from '../platform/push_messages';
import { pushMessages } from '../platform/push_messages.fake';
import { endLifetime } from '../shared/singletons';
import { emma, signedIn, startSession } from '../testing/session';
import { scriptedBackEnd } from '../testing/back_end';
import { clearMessagesAtSignOut, openedMessages, receivedMessages } from './incoming_push_messages';

const nextFrame = () => new Promise((resolve) => setTimeout(resolve, 120));

const daniel = { id: 8, urlString: 'daniel', emailAddress: 'daniel@example.com' };

/**
 * Starts to receive notifications, as the app does when its tabs open, and adds their texts to `shown`. Returns a
 * function that stops receiving.
 */
async function openTabs(shown: unknown[]) {
  clearMessagesAtSignOut();
  const show = ({ text }: { text?: unknown }) => void shown.push(text);
  const stops = [openedMessages().deliverTo(show), receivedMessages().deliverTo(show)];
  await nextFrame();
  return () => stops.forEach((stop) => stop());
}

async function startApp(shown: unknown[] = []) {
  endLifetime('app');
  const { session } = scriptedBackEnd({ 'POST login': signedIn('token') });
  await startSession(session, 'token');
  return { session, closeTabs: await openTabs(shown) };
}

afterEach(() => {
  endLifetime('app');
  endLifetime('customer');
  pushMessages.reset();
  preferences.reset();
});

test('shows a notification once, even if the phone delivers it again', async () => {
  const shown: unknown[] = [];
  pushMessages.launch = { id: 'sent earlier', data: { text: 'Rioja' } };
  await startApp(shown);
  // The phone returns the same notification at the next launch.
  await startApp(shown);
  pushMessages.open({ text: 'Cava' });
  await nextFrame();
  await startApp(shown);
  // The push service sends a message again if the phone's acknowledgement was lost.
  for (let time = 0; time < 2; time++) pushMessages.receive({ text: 'Port' }, 'sent twice');
  await nextFrame();
  expect(shown).toEqual(['Rioja', 'Cava', 'Port']);
});

test('shows the next customer none of the previous customer’s notifications', async () => {
  pushMessages.deviceToken = 'token';
  const { closeTabs, session } = await startApp();
  // Emma, the first customer, taps a notification. Its page stays empty, since her session has expired.
  pushMessages.open({ text: 'Marisol has replied to Emma' });
  await nextFrame();
  closeTabs();
  pushMessages.receive({ text: 'Ravi follows Emma' });
  await nextFrame();
  pushMessages.shown = appBadge.count = 2;

  const body = JSON.stringify({
    metaData: { responseCode: 200 },
    responseData: { customer: daniel, token: 'his' },
  });
  await session.handleAuthResponse({ status: 200, body }, undefined, undefined);
  const shown: unknown[] = [];
  await openTabs(shown);
  expect(shown).toEqual([]);
  expect([pushMessages.shown, appBadge.count]).toEqual([0, 0]);
  expect(await pushMessages.token()).not.toBe('token');
  pushMessages.receive({ text: 'Emma follows Daniel' });
  await nextFrame();
  expect(shown).toEqual(['Emma follows Daniel']);
});

/** Launches the app without a signed-in customer. */
async function openLoginPage() {
  endLifetime('app');
  openedMessages();
  await nextFrame();
}

test.each<[string, (data: PushData) => unknown]>([
  ['on the login page', (data) => pushMessages.open(data)],
  [
    'on the login page after a relaunch',
    (data) => openLoginPage().then(() => pushMessages.open(data)),
  ],
  [
    'while the app is closed',
    (data) => (endLifetime('app'), pushMessages.open(data), openLoginPage()),
  ],
])(
  'shows a notification that is tapped after a sign-out only to the customer who has signed out: %s',
  async (_, tap) => {
    const shownTo = async (id: number) => {
      const { closeTabs, session } = await startApp();
      await session.logout();
      closeTabs();
      await tap({ text: 'Marisol has replied to Emma' });
      await nextFrame();
      session.storeCustomer(new Customer({ id }));
      const shown: unknown[] = [];
      await openTabs(shown);
      return shown;
    };
    expect(await shownTo(daniel.id)).toEqual([]);
    expect(await shownTo(emma.id)).toEqual(['Marisol has replied to Emma']);
  },
);

test('shows a notification that is tapped before the first sign-in on this phone', async () => {
  const { session } = scriptedBackEnd({});
  await openLoginPage();
  pushMessages.open({ text: 'Rioja' });
  await nextFrame();
  session.storeCustomer(new Customer({ id: emma.id }));
  const shown: unknown[] = [];
  await openTabs(shown);
  expect(shown).toEqual(['Rioja']);
});
