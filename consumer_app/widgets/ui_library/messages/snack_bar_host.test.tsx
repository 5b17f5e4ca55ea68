import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SnackBarHost, showSnackBar } from './snack_bar_host';

const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
const show = (...args: Parameters<typeof showSnackBar>) => act(async () => showSnackBar(...args));
const shown = () =>
  screen.queryAllByText(/^(First|Second|Third)$/).map((text) => text.props.children);

test('shows queued messages one after the other, four seconds each', async () => {
  await render(<SnackBarHost />);
  await show('First');
  await show('Second');
  expect(shown()).toEqual(['First']);
  await wait(3900);
  expect(shown()).toEqual(['First']);
  await wait(500);
  expect(shown()).toEqual(['Second']);
  await wait(4500);
  expect(shown()).toEqual([]);
});

test('shows a message with `replacesCurrent` immediately, and closes it after a tap on its action', async () => {
  const undo = jest.fn();
  await render(<SnackBarHost />);
  await show('First');
  await show('Second');
  await show('Third', { replacesCurrent: true, action: { label: 'UNDO', onPress: undo } });
  expect(shown()).toEqual(['Third']);
  await userEvent.press(screen.getByRole('button', { name: 'UNDO' }));
  await wait(500);
  expect(undo).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual(['Second']);
});
