import { act } from '@testing-library/react-native';

/** Waits until the screen is stable: responses have arrived, and pages and dialogs have opened. */
export const settle = (time = 1000): Promise<void> =>
  act(() => jest.advanceTimersByTimeAsync(time));
