import { renderHook } from '@testing-library/react-native';
import { SharedChoices } from '../../../blocs/pieces/shared_choices';
import { useChoice } from './use_choice';

test('tells whoever shows a switch whose record was loaded past its choices', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const choices = new SharedChoices<string>({
    tell: (item) => [[item, undefined]],
    save: async () => 'done',
    lookUp: async () => undefined,
  });
  await choices.read(
    async () => 'ale',
    (item) => [item],
  );
  const shownFor = async (item: string) =>
    (await renderHook(() => useChoice(choices, item))).result.current.shown;
  expect(await shownFor('ale')).toBe(false);
  await expect(shownFor('mead')).rejects.toThrow(/Load its record by the `read`/);
});
