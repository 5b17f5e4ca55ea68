import { PictureCache } from './picture_cache';

const revoked: string[] = [];
let requests: string[];
let isOffline: boolean;

beforeEach(() => {
  requests = [];
  isOffline = false;
  revoked.length = 0;
  let count = 0;
  jest.spyOn(URL, 'createObjectURL').mockImplementation(() => `blob:${++count}`);
  jest.spyOn(URL, 'revokeObjectURL').mockImplementation((url) => void revoked.push(url));
});

const cacheOf = (limit: number) =>
  new PictureCache(async ({ uri }) => {
    requests.push(uri);
    if (isOffline) throw new Error('No connection');
    return new Blob(['0123456789']);
  }, limit);

test('requests a picture only once, however many views show it', async () => {
  const cache = cacheOf(100);
  const urls = await Promise.all([cache.load({ uri: 'a' }), cache.load({ uri: 'a' })]);
  expect([...urls, cache.find('a'), await cache.load({ uri: 'a' })]).toEqual(
    Array(4).fill('blob:1'),
  );
  expect(requests).toEqual(['a']);
});

test('evicts the least recently used picture when the cache is full', async () => {
  const cache = cacheOf(20);
  await cache.load({ uri: 'a' });
  await cache.load({ uri: 'b' });
  cache.find('a');
  await cache.load({ uri: 'c' });
  expect(['a', 'b', 'c'].map((uri) => cache.find(uri))).toEqual(['blob:1', undefined, 'blob:3']);
  expect(revoked).toEqual(['blob:2']);
});

test('keeps a picture even if it is larger than the cache', async () => {
  const cache = cacheOf(5);
  await cache.load({ uri: 'a' });
  expect([cache.find('a'), revoked]).toEqual(['blob:1', []]);
});

test('loads a picture again after a failed attempt', async () => {
  const cache = cacheOf(100);
  isOffline = true;
  await expect(cache.load({ uri: 'a' })).rejects.toThrow('No connection');
  isOffline = false;
  expect(await cache.load({ uri: 'a' })).toBe('blob:1');
});

test('removes cached pictures and rejects pending loads when the cache is emptied', async () => {
  const cache = cacheOf(100);
  await cache.load({ uri: 'a' });
  const pendingLoad = cache.load({ uri: 'b' });
  cache.dispose();
  await expect(pendingLoad).rejects.toThrow('emptied');
  expect([cache.find('a'), cache.find('b'), revoked]).toEqual([undefined, undefined, ['blob:1']]);
});
