import type { BlocEvent, BlocEventStateBase } from '../blocs/bloc_event_state_base';

const hasFakeTimers = () => 'clock' in setTimeout;

/** Waits for all work in progress, except for timers. */
export const settled = (): Promise<void> =>
  hasFakeTimers()
    ? jest.advanceTimersByTimeAsync(0)
    : new Promise<void>((resolve) => setTimeout(resolve));

/** Returns the names of a state's truthy fields, except those that begin with "_". */
export const flagsSet = (state: object): string[] =>
  Object.entries(state).flatMap(([name, value]) => (value && !name.startsWith('_') ? name : []));

/** Advances fake timers by 10.1 s. A change without a response then counts as lost. */
export const untilChangesTimeOut = () => jest.advanceTimersByTimeAsync(10_100);

/**
 * Emits an event, and returns the states that follow. With fake timers, advances them until a change without a response
 * counts as lost.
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
