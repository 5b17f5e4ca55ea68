import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { systemBack } from '../../../platform/system_back.fake';
import { settle } from '../../../testing/settle';
import { AppText } from '../text/app_text';
import { Tooltip } from './tooltip';

const hidden = { includeHiddenElements: true };
const words = () => screen.queryByText('On its way', hidden);

beforeEach(() =>
  render(
    <Tooltip message="On its way">
      <AppText>!</AppText>
    </Tooltip>,
  ),
);

test('shows the message of a tooltip after a tap, and hides it after some seconds', async () => {
  const symbol = screen.getByRole('button', { name: 'On its way' });
  await userEvent.press(symbol);
  expect(words()).toBeOnTheScreen();
  await settle(10_000);
  expect(words()).toBeNull();
});

test.each([
  ['hoverIn', 'hoverOut'],
  ['focus', 'blur'],
])(
  'shows the message of a tooltip on "%s", and hides it on "%s" or the Escape key',
  async (begin, end) => {
    const symbol = screen.getByRole('button', { name: 'On its way' });
    await fireEvent(symbol, begin, {});
    await settle(10_000);
    expect(words()).toBeOnTheScreen();
    await fireEvent(symbol, end);
    expect(words()).toBeNull();

    await fireEvent(symbol, begin, {});
    await act(() => void systemBack.press());
    expect(words()).toBeNull();
  },
);
