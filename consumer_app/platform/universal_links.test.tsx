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
