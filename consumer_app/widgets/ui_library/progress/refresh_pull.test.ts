import { installErrorHandler } from '../../../shared/error_reporter';
import { RefreshMode, RefreshPull } from './refresh_pull';

const viewport = 600;
// The shortest pull that refreshes the page, in points: a third of the viewport's height.
const refreshDistance = 200;

function start(onRefresh: () => unknown = () => {}) {
  const positions: number[] = [];
  const modes: (RefreshMode | undefined)[] = [];
  const refreshed = jest.fn(onRefresh);
  const motion = {
    setPosition: (position: number) => void positions.push(position),
    slideTo: async (position: number) => void positions.push(position),
    shrink: async () => {},
  };
  const pull = new RefreshPull(motion, (mode) => modes.push(mode));
  pull.start();
  return { pull, positions, modes, refreshed };
}

const settle = () => new Promise((resolve) => setTimeout(resolve));

const { drag, armed, snap, refresh, done, canceled } = RefreshMode;
const refreshing = [drag, armed, snap, refresh, done, undefined];

test.each([
  ['refreshes a page after a long pull', [refreshDistance], refreshing],
  [
    'refreshes a page after a long pull that moved back a little',
    [refreshDistance, refreshDistance - 80],
    refreshing,
  ],
  [
    'does not refresh a page after a short pull',
    [refreshDistance - 1],
    [drag, canceled, undefined],
  ],
  [
    'does not refresh a page after a long pull that moved back past its start',
    [refreshDistance, -1],
    [drag, armed, canceled, undefined],
  ],
])('%s', async (_, distances, expected) => {
  const { pull, modes, refreshed } = start();
  for (const distance of distances) pull.pull(distance, viewport);
  pull.release(refreshed);
  await settle();
  expect(modes).toEqual(expected);
  expect(refreshed).toHaveBeenCalledTimes(expected === refreshing ? 1 : 0);
});

test('moves the indicator with the touch, and keeps it visible once the pull was long enough to refresh', () => {
  const { pull, positions } = start();
  for (const distance of [75, 300, 900, 0]) pull.pull(distance, viewport);
  expect(positions).toEqual([0, 0.25, 1, 1, 2 / 3]);
});

test('ignores pulls during a refresh, and accepts them again after the refresh has failed', async () => {
  const reported = jest.fn();
  installErrorHandler(reported);
  let fail!: (error: Error) => void;
  const { pull, modes, refreshed } = start(() => new Promise((_, reject) => (fail = reject)));
  pull.pull(refreshDistance, viewport);
  pull.release(refreshed);
  await settle();
  expect(pull.start()).toBe(false);

  fail(new Error('offline'));
  await settle();
  expect(modes).toEqual(refreshing);
  expect(reported).toHaveBeenCalled();
  expect(pull.start()).toBe(true);
});

test('does not refresh a page that closes right after a long pull', async () => {
  const { pull, refreshed } = start();
  pull.pull(refreshDistance, viewport);
  pull.release(refreshed);
  pull.stop();
  await settle();
  expect(refreshed).not.toHaveBeenCalled();
});
