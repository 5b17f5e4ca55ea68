import { act } from '@testing-library/react-native';

/** Lets everything on the screen come to rest: replies arrive, pages slide in, dialogs open. */
export const settle = (time = 1000): Promise<void> =>
  act(() => jest.advanceTimersByTimeAsync(time));
