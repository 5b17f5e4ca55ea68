import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { secureStore } from './secure_store';

jest.mock('expo-secure-store', () => ({
  deleteItemAsync: jest.fn(),
  getItemAsync: jest.fn(),
  setItemAsync: jest.fn(),
}));

/** A store whose concurrent operations finish in reverse order. */
function slowStore(): Map<string, string> {
  const entries = new Map<string, string>();
  let delay = 40;
  const later = <T>(effect: () => T) =>
    new Promise<T>((resolve) => {
      delay -= 10;
      setTimeout(() => resolve(effect()), delay);
    });
  jest.mocked(getItemAsync).mockImplementation((key) => later(() => entries.get(key) ?? null));
  jest
    .mocked(setItemAsync)
    .mockImplementation((key, value) => later(() => void entries.set(key, value)));
  jest.mocked(deleteItemAsync).mockImplementation((key) => later(() => void entries.delete(key)));
  return entries;
}

test('runs concurrent reads, writes and deletions in the order of their calls', async () => {
  const entries = slowStore();
  const first = secureStore.write('id', '1');
  const second = secureStore.write('id', '2');
  const read = secureStore.read('id');
  await Promise.all([first, second, secureStore.delete('id')]);
  expect(await read).toBe('2');
  expect(entries.size).toBe(0);
});

test('continues with the next operation after a failed read or write', async () => {
  const entries = slowStore();
  jest.mocked(getItemAsync).mockRejectedValueOnce(new Error('key lost'));
  jest.mocked(setItemAsync).mockRejectedValueOnce(new Error('store full'));
  const read = secureStore.read('password');
  const failed = secureStore.write('id', '1');
  const written = secureStore.write('id', '2');
  expect(await read).toBeUndefined();
  await expect(failed).rejects.toThrow('store full');
  await written;
  expect(entries.get('id')).toBe('2');
});
