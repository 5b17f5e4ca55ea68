import { videoIdOf } from './video_id';

test.each([
  'aB3-_x',
  'https://video.example/watch?list=1&v=aB3-_x&t=5',
  'https://short.example/aB3-_x?t=5',
  'https://video.example/embed/aB3-_x/',
])("finds the film's id in %s", (film) => {
  expect(videoIdOf(film)).toBe('aB3-_x');
});
