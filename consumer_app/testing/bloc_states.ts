import type { BlocEvent, BlocEventStateBase } from '../blocs/bloc_event_state_base';

const hasFakeTimers = () => 'clock' in setTimeout;

/** Waits until all pending promise callbacks have run. Doesn't wait for timers. */
export const settled = (): Promise<void> =>
  hasFakeTimers()
    ? jest.advanceTimersByTimeAsync(0)
    : new Promise<void>((resolve) => setTimeout(resolve));

/** Returns the names of a state's truthy fields, except those that begin with "_". */
export const flagsSet = (state: object): string[] =>
  Object.entries(state).flatMap(([name, value]) => (value && !name.startsWith('_') ? name : []));

/**
 * Advances the fake timers by 10.1 s. After a lost response, the app usually checks for 10 s whether the back end has
 * applied the change.
 */
export const untilChangesTimeOut = () => jest.advanceTimersByTimeAsync(10_100);

/**
 * Emits an event, and returns the states that the bloc then emits. Advances fake timers by 10.1 s, so that these states
 * include the outcome of most changes whose response was lost.
 */
export async function statesAfter<E extends BlocEvent, S>(
  bloc: BlocEventStateBase<E, S>,
  event: E,
): Promise<S[]> {
  const states: S[] = [];
  const stop = bloc.state.subscribe(() => states.push(bloc.state.latest as S));
  bloc.emitEvent(event);
  await (hasFakeTimers() ? untilChangesTimeOut() : settled());
  stop();
  return states;
}
