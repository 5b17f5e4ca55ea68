import type { BlocEvent, BlocEventStateBase } from '../blocs/bloc_event_state_base';

const hasFakeTimers = () => 'clock' in setTimeout;

/** Lets everything run that waits for no timer. */
export const settled = (): Promise<void> =>
  hasFakeTimers()
    ? jest.advanceTimersByTimeAsync(0)
    : new Promise<void>((resolve) => setTimeout(resolve));

/** The names of what a state says, without the flags that are off. */
export const flagsSet = (state: object): string[] =>
  Object.entries(state).flatMap(([name, value]) => (value && !name.startsWith('_') ? name : []));

/** Lets so much time pass that no change without an answer can arrive any more. For tests with fake timers. */
export const untilGivenUp = () => jest.advanceTimersByTimeAsync(10_100);

/**
 * Sends the event and gives the states that follow from it, with fake timers also those that come once the app has
 * looked long enough for a change without an answer.
 */
export async function statesAfter<E extends BlocEvent, S>(
  bloc: BlocEventStateBase<E, S>,
  event: E,
): Promise<S[]> {
  const states: S[] = [];
  const stop = bloc.state.subscribe(() => states.push(bloc.state.latest as S));
  bloc.emitEvent(event);
  await (hasFakeTimers() ? untilGivenUp() : settled());
  stop();
  return states;
}
