import { act } from '@testing-library/react-native';

const steps = 5;

/**
 * Advances the fake timers, so that responses arrive, and pages and dialogs open. Does so in several steps, because
 * React renders after each one, which can start further requests and timers.
 */
export async function settle(time = 1000): Promise<void> {
  for (let step = 0; step < steps; step++)
    await act(() => jest.advanceTimersByTimeAsync(time / steps));
}
