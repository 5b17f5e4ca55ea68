import { render, screen, userEvent } from '@testing-library/react-native';
import { HeapService } from '../../../services/heap_service';
import { settle } from '../../../testing/settle';
import { ButtonType } from './button_enums';
import { CustomButton } from './custom_button';
import type { CustomButtonProps } from './custom_button';
import { doubleTapWindow } from '../../../shared/double_taps';

let log: string[];

beforeEach(() => {
  log = [];
  HeapService.create(() => ({ emitEvent: () => void log.push('tracked') }));
});

const showButton = (props: Partial<CustomButtonProps>) =>
  render(
    <CustomButton
      eventName="tap_buy_now"
      type={ButtonType.primary}
      onPressed={() => void log.push('pressed')}
      {...props}
    >
      Buy now
    </CustomButton>,
  );

const explain = () => void log.push('explained');

test.each([
  ['tracks the tap before it calls `onPressed`', {}, ['tracked', 'pressed']],
  ['tracks a tap on a button without `onPressed`', { onPressed: null }, ['tracked']],
  ['ignores taps on a disabled button', { disabled: true }, []],
  [
    'calls `onDisablePressed` after a tap on a disabled button',
    { disabled: true, onDisablePressed: explain },
    ['explained'],
  ],
  [
    'ignores `onDisablePressed` after a tap on an enabled button',
    { onDisablePressed: explain },
    ['tracked', 'pressed'],
  ],
])('%s', async (_, props, expected) => {
  await showButton(props);
  await userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  expect(log).toEqual(expected);
});

test('keeps the space of a label that a spinner replaces, but hides the label from screen readers', async () => {
  await showButton({ isBusy: true });
  expect(screen.getByText('Buy now', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.queryByText('Buy now')).toBeNull();
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
});

test('ignores the second tap of a double tap if `ignoresDoubleTap` is set, but not a later tap', async () => {
  await showButton({ ignoresDoubleTap: true });
  const press = () => userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  await press();
  await press();
  expect(log).toEqual(['tracked', 'pressed']);
  await settle(doubleTapWindow);
  await press();
  expect(log).toHaveLength(4);
});

test('ignores accidental taps on a `spendsMoney` button: just after it has appeared, and the second of a double tap', async () => {
  await showButton({ spendsMoney: true });
  const press = () => userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  // Simulates a double tap: its first tap has opened the page, and this second tap hits the button.
  await press();
  expect(log).toEqual([]);
  await settle(doubleTapWindow);
  await press();
  await press();
  expect(log).toEqual(['tracked', 'pressed']);
  await settle(doubleTapWindow);
  await press();
  expect(log).toHaveLength(4);
});
