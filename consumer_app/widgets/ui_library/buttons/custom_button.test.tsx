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
  ['tracks before it acts', {}, ['tracked', 'pressed']],
  ['tracks without an action', { onPressed: null }, ['tracked']],
  ['is inert when disabled', { disabled: true }, []],
  ['explains why it is disabled', { disabled: true, onDisablePressed: explain }, ['explained']],
  ['ignores the explanation when enabled', { onDisablePressed: explain }, ['tracked', 'pressed']],
])('%s', async (_, props, expected) => {
  await showButton(props);
  await userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  expect(log).toEqual(expected);
});

test('a switch takes one of two quick taps, and the next one after a while', async () => {
  await showButton({ ignoresDoubleTap: true });
  const press = () => userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  await press();
  await press();
  expect(log).toEqual(['tracked', 'pressed']);
  await settle(doubleTapWindow);
  await press();
  expect(log).toHaveLength(4);
});

test('one that spends money keeps off the second of two quick taps', async () => {
  await showButton({ spendsMoney: true });
  const press = () => userEvent.press(screen.getByRole('button', { name: 'Buy now' }));
  // The first one has opened what the button stands on.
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
