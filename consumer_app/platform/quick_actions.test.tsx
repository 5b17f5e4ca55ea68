import { Linking, Platform } from 'react-native';
import { quickActions } from './quick_actions';
import { universalLinks } from './universal_links';

jest.mock('expo-quick-actions', () => ({
  initial: { id: '/scan' },
  addListener: () => ({ remove() {} }),
}));

test.each([
  // On Android, JavaScript can outlive the window. Each new window has its own quick action.
  ['android', ['/basket', '/basket']],
  // On iOS, the library returns the first window's quick action for as long as JavaScript runs.
  ['ios', ['/scan']],
] as const)(
  'never handles a quick action twice when the app gets a new window (%s)',
  async (system, opened) => {
    jest.replaceProperty(Platform, 'OS', system);
    jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('quickaction:/basket');
    const types: string[] = [];
    for (const _window of [1, 2]) {
      quickActions.onAction((type) => types.push(type))();
      expect(await universalLinks.initialLink()).toBeUndefined();
    }
    expect(types).toEqual(opened);
  },
);
