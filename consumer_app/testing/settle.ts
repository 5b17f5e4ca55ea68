import { act } from '@testing-library/react-native';

const steps = 5;

/**
 * Lets everything on the screen come to rest: responses arrive, pages slide in, dialogs open. One `act` renders only
 * at its end, so effects that start requests or timers need several of them.
 */
export async function settle(time = 1000): Promise<void> {
  for (let step = 0; step < steps; step++)
    await act(() => jest.advanceTimersByTimeAsync(time / steps));
}
