import { partOf } from './file_part.ts';

const film = { bytes: Uint8Array.from([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]), type: 'video/mp4' };

test.each([
  [undefined, 200, undefined, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
  // The first request that an iPhone sends for a film.
  ['bytes=0-1', 206, 'bytes 0-1/10', [0, 1]],
  ['bytes=7-', 206, 'bytes 7-9/10', [7, 8, 9]],
  ['bytes=8-99', 206, 'bytes 8-9/10', [8, 9]],
  ['bytes=-3', 206, 'bytes 7-9/10', [7, 8, 9]],
  ['bytes=10-', 416, 'bytes */10', []],
])('returns the part that the Range header %s requests', (range, status, contentRange, bytes) => {
  const response = partOf(film, range);
  expect([response.status, response.headers['content-range']]).toEqual([status, contentRange]);
  expect(Array.from(Buffer.from(response.body))).toEqual(bytes);
});
