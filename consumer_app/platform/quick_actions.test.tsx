import { Linking, Platform } from 'react-native';
import { quickActions } from './quick_actions';
import { universalLinks } from './universal_links';

jest.mock('expo-quick-actions', () => ({
  initial: { id: '/scan' },
  addListener: () => ({ remove() {} }),
}));

test.each([
  // The code can outlive its window there, and the next one is opened by an action of its own.
  ['android', ['/basket', '/basket']],
  // The library tells the code of the first one for as long as it runs.
  ['ios', ['/scan']],
] as const)('each window on %s follows the quick action that opened it', async (system, opened) => {
  jest.replaceProperty(Platform, 'OS', system);
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('quickaction:/basket');
  const types: string[] = [];
  for (const _window of [1, 2]) {
    quickActions.onAction((type) => types.push(type))();
    expect(await universalLinks.initialLink()).toBeUndefined();
  }
  expect(types).toEqual(opened);
});
