import { snapPointFor } from './row_swipe';

jest.mock('react-native', () => ({ Animated: {}, PanResponder: {}, Platform: {} }));

const onGone = () => {};

test.each([
  ['a small pull', 30, 0, 'shut'],
  ['as far as its action', 110, 0, 'open'],
  ['a flick', 30, 1, 'open'],
  ['most of its width', 250, 0, 'gone'],
  ['most of its width, and a flick back', 250, -1, 'shut'],
])('a row let go after %s', (_, distance, speed, rest) =>
  expect(snapPointFor(distance, speed, 390, { openShare: 1 / 3, onGone })).toBe(rest),
);

test('a row with several actions only opens, however far it is pulled', () =>
  expect(snapPointFor(380, 0, 390, { openShare: 0.66 })).toBe('open'));
