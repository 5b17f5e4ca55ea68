import { Linking, Platform } from 'react-native';
import { universalLinks } from './universal_links';

const link = 'https://www.tavirwines.example/wines/rioja';

test.each([
  // On Android, the second window has a link of its own, which is returned.
  ['android', link],
  // On iOS, the system returns the first window's link again for the second window. It is ignored.
  ['ios', undefined],
] as const)(
  "does not return the previous window's link for a new window (%s)",
  async (system, expected) => {
    jest.replaceProperty(Platform, 'OS', system);
    jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
    expect(await universalLinks.initialLink()).toBe(link);
    universalLinks.forgetInitialLink();
    expect(await universalLinks.initialLink()).toBe(expected);
  },
);

test('opens a link in the browser if the app has no page for it, and ignores the link if the browser passes it back', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  let openInApp = (_event: { url: string }) => {};
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    openInApp = listener;
    return { remove() {} } as ReturnType<typeof Linking.addEventListener>;
  });
  const received: string[] = [];
  universalLinks.onLink((each) => received.push(each));

  const website = 'https://www.tavirwines.example';
  const appLinks = [
    website,
    `${website}/wines/rioja?from=mail`,
    `${website}/marketplace/`,
    'tavirwines://basket',
  ];
  const browserLinks = [
    `${website}/customer/newpassword?token=secret`,
    `${website}/wines/`,
    'https://blog.example/wines/rioja',
  ];
  // Simulates a device that passes each URL from `openURL` straight back to the app.
  open.mockImplementation(async (url) => openInApp({ url }));
  for (const url of [...appLinks, ...browserLinks, 'fb123://authorize#access_token=secret'])
    openInApp({ url });
  expect(received).toEqual(appLinks);
  expect(open.mock.calls.flat()).toEqual(browserLinks);
});
