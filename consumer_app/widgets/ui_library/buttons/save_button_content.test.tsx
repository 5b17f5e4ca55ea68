import { act, render, screen } from '@testing-library/react-native';
import { SaveButtonContent } from './save_button_content';

test('shows "Saved" for two seconds after a save, but not again when the button renders again', async () => {
  let state = {};
  const afterSuccess = jest.fn();
  const content = () => (
    <SaveButtonContent
      state={state}
      successTest={() => true}
      afterSuccess={afterSuccess}
      text="Save"
      successText="Saved"
      indicatorColor="white"
    />
  );
  const { rerender } = await render(content());
  // If the first state is already a success, the button doesn't show "Saved" for it.
  expect(screen.getByText('Save')).toBeOnTheScreen();
  state = {};
  await rerender(content());
  await act(() => jest.advanceTimersByTime(1500));
  await rerender(content());
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTime(500));
  expect(screen.getByText('Save')).toBeOnTheScreen();
  await rerender(content());
  await act(() => jest.advanceTimersByTime(5000));
  expect(afterSuccess).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Save')).toBeOnTheScreen();
});
