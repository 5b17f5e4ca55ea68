import { Linking, Platform } from 'react-native';
import { universalLinks } from './universal_links';

const link = 'https://www.tavirwines.example/wines/rioja';

test.each([
  // Another window has begun with a link of its own.
  ['android', link],
  // The code is told of the link that it began with for as long as it runs.
  ['ios', undefined],
] as const)(
  'another window on %s follows only what it was opened with',
  async (system, expected) => {
    jest.replaceProperty(Platform, 'OS', system);
    jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
    expect(await universalLinks.initialLink()).toBe(link);
    universalLinks.forgetInitialLink();
    expect(await universalLinks.initialLink()).toBe(expected);
  },
);

test('what only the website has goes on to the browser, before anybody signs in', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  let tell = (_event: { url: string }) => {};
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    tell = listener;
    return { remove() {} } as ReturnType<typeof Linking.addEventListener>;
  });
  const heard: string[] = [];
  universalLinks.onLink((each) => heard.push(each));

  const website = 'https://www.tavirwines.example';
  const known = [
    website,
    `${website}/wines/rioja?from=mail`,
    `${website}/marketplace/`,
    'tavirwines://basket',
  ];
  const others = [
    `${website}/customer/newpassword?token=secret`,
    `${website}/wines/`,
    'https://blog.example/wines/rioja',
  ];
  // The device hands some of them back to the app.
  open.mockImplementation(async (url) => tell({ url }));
  for (const url of [...known, ...others, 'fb123://authorize#access_token=secret']) tell({ url });
  expect(heard).toEqual(known);
  expect(open.mock.calls.flat()).toEqual(others);
});
