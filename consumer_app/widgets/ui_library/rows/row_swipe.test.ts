import { snapPointFor } from './row_swipe';

jest.mock('react-native', () => ({ Animated: {}, PanResponder: {}, Platform: {} }));

const onSwipedAway = () => {};

test.each([
  ['closes a row after a short pull', 30, 0, 'closed'],
  ['opens a row after a pull as wide as its action', 110, 0, 'open'],
  ['opens a row after a quick swipe', 30, 1, 'open'],
  ['removes a row after a pull over most of its width', 250, 0, 'removed'],
  ['closes a row after a pull over most of its width, then a quick swipe back', 250, -1, 'closed'],
])('%s', (_, distance, speed, rest) =>
  expect(snapPointFor(distance, speed, 390, { openShare: 1 / 3, onSwipedAway })).toBe(rest),
);

test('never removes a row without `onSwipedAway`, however far it is pulled', () =>
  expect(snapPointFor(380, 0, 390, { openShare: 0.66 })).toBe('open'));
