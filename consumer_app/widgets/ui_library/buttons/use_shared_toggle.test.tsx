import { renderHook } from '@testing-library/react-native';
import { SharedToggles } from '../../../blocs/pieces/shared_toggles';
import { useSharedToggle } from './use_shared_toggle';

test('throws for an item that the `read` method of `SharedToggles` has not loaded', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const toggles = new SharedToggles<string>({
    togglesIn: (item) => [[item, undefined]],
    save: async () => 'done',
    lookUp: async () => undefined,
  });
  await toggles.read(
    async () => 'ale',
    (item) => [item],
  );
  const shownFor = async (item: string) =>
    (await renderHook(() => useSharedToggle(toggles, item))).result.current.shown;
  expect(await shownFor('ale')).toBe(false);
  await expect(shownFor('mead')).rejects.toThrow(/Load its record by the `read`/);
});
