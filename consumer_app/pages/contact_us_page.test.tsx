import { render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import { chatChannel } from '../platform/chat_channel.fake';
import { urlLauncher } from '../platform/url_launcher.fake';
import { pageRoute } from '../shared/navigation/page_route';
import { endLifetime } from '../shared/singletons';
import type { ResponseOrHandler } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { ContactUsPage } from './contact_us_page';

const page = pageRoute('contacts', async () => () => <ContactUsPage path="test" />);

afterEach(() => {
  endLifetime('app');
  chatChannel.reset();
  urlLauncher.reset();
});

async function openContacts(responses: Record<string, ResponseOrHandler> = {}) {
  const opening = localShop(responses);
  await settle();
  const shop = await opening;
  await render(
    <SafeAreaProvider>
      <AppNavigation first={page} />
    </SafeAreaProvider>,
  );
  await settle(5_000);
  return shop;
}

async function press(role: 'button' | 'link', name: string) {
  await userEvent.press(screen.getByRole(role, { name }));
  await settle();
}

test("sends the customer's details and access token to the chat, and keeps the token out of URLs, logs and analytics", async () => {
  const log = jest.spyOn(console, 'log');
  const { calls, session, tracked } = await openContacts();
  await press('button', 'Message us');
  expect(chatChannel.calls).toEqual([
    [
      'routeToConversation',
      'Emma',
      'Harding',
      expect.stringContaining('customer/emma-harding/avatar'),
      'UK',
      'emma.harding@example.com',
      session.authToken,
    ],
  ]);
  const exposedData = [
    calls,
    log.mock.calls,
    tracked.map((event) => event instanceof HeapEventTrack && event.properties?.()),
  ];
  expect(session.authToken).toBeTruthy();
  expect(JSON.stringify(exposedData)).not.toContain(session.authToken);
});

test.each(['missing', 'broken'] as const)('shows an error if the chat is %s', async (chat) => {
  chatChannel.chat = chat;
  await openContacts();
  await press('button', 'Message us');
  expect(screen.getByText('We can’t chat here')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('link', { name: '0330 555 0142' }));
  // A double tap makes only one phone call.
  await press('link', '0330 555 0142');
  expect(urlLauncher.opened).toEqual(['tel:03305550142']);
});

test.each<[string, ResponseOrHandler]>([
  ['the chat is disabled', { data: { livepersonEnabled: false } }],
  ['the setting for the chat is malformed', { data: { livepersonEnabled: 'true' } }],
  ['the setting for the chat fails to load', { status: 500 }],
])('hides the chat button, without an error, if %s', async (_, response) => {
  const { reports } = await openContacts({ 'GET content/liveperson-enabled': response });
  expect(screen.queryByText('Message us')).toBeNull();
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(reports).toEqual([]);
});

test("shows the phone number and the email address if the device can't call or send emails", async () => {
  urlLauncher.accepts = () => false;
  await openContacts();
  for (const [role, name, contact] of [
    ['button', 'Call a wine advisor', 'call 0330 555 0142'],
    ['link', '0330 555 0142', 'call 0330 555 0142'],
    ['button', 'Email a wine advisor', 'write to support@tavirwines.example'],
    ['link', 'support@tavirwines.example', 'write to support@tavirwines.example'],
  ] as const) {
    await press(role, name);
    expect(screen.getByText(new RegExp(`Please ${contact} from`))).toBeOnTheScreen();
    await press('button', 'Ok');
  }
});
