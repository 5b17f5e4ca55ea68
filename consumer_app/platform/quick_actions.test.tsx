import { Linking, Platform } from 'react-native';
import { quickActions } from './quick_actions';
import { universalLinks } from './universal_links';

jest.mock('expo-quick-actions', () => ({
  initial: { id: '/scan' },
  addListener: () => ({ remove() {} }),
}));

test.each([
  // On Android, each new window has a quick action of its own. Both are handled.
  ['android', ['/basket', '/basket']],
  // On iOS, the library returns the first window's quick action again for the second window. It is handled only once.
  ['ios', ['/scan']],
] as const)(
  'handles the quick action of each new window only once (%s)',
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
