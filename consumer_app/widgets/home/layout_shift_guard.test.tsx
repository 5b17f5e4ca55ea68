import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import { doubleTapWindow } from '../../shared/double_taps';
import { LayoutShiftGuard } from './layout_shift_guard';

test('ignores taps on a view for 500 ms after the content above this view has changed its height', async () => {
  const open = jest.fn();
  await render(
    <LayoutShiftGuard above={<Text>Promotions</Text>}>
      <Pressable onPress={open}>
        <Text>Wine</Text>
      </Pressable>
    </LayoutShiftGuard>,
  );
  const layOut = (height: number) =>
    fireEvent(screen.getByText('Promotions'), 'layout', { nativeEvent: { layout: { height } } });
  const tapsThatOpen = async () => {
    open.mockClear();
    await userEvent.press(screen.getByText('Wine'));
    return open.mock.calls.length;
  };
  await layOut(400);
  expect(await tapsThatOpen()).toBe(1);
  await layOut(684);
  expect(await tapsThatOpen()).toBe(0);
  await act(() => jest.advanceTimersByTimeAsync(doubleTapWindow));
  expect(await tapsThatOpen()).toBe(1);
});
