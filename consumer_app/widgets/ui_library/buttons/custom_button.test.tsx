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
  ['tracks the tap without `onPressed`', { onPressed: null }, ['tracked']],
  ['ignores taps when disabled', { disabled: true }, []],
  ['explains why it is disabled', { disabled: true, onDisablePressed: explain }, ['explained']],
  ['explains nothing when enabled', { onDisablePressed: explain }, ['tracked', 'pressed']],
])('%s', async (_, props, expected) => {
  await showButton(props);
  await userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  expect(log).toEqual(expected);
});

test('reserves the space of its label while busy, and names only the spinner', async () => {
  await showButton({ isBusy: true });
  expect(screen.getByText('Buy now', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.queryByText('Buy now')).toBeNull();
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
});

test('ignores the second tap of a double tap with `ignoresDoubleTap`, but not a later tap', async () => {
  await showButton({ ignoresDoubleTap: true });
  const press = () => userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  await press();
  await press();
  expect(log).toEqual(['tracked', 'pressed']);
  await settle(doubleTapWindow);
  await press();
  expect(log).toHaveLength(4);
});

test('ignores taps with `spendsMoney` just after the button has appeared, and the second tap of a double tap', async () => {
  await showButton({ spendsMoney: true });
  const press = () => userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  // The second tap of a double tap, whose first tap has opened the page with this button.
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
