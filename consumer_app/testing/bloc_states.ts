import type { BlocEvent, BlocEventStateBase } from '../blocs/bloc_event_state_base';

/** Lets everything run that waits for no timer. */
export const settled = () => new Promise<void>((resolve) => setTimeout(resolve));

/** The names of what a state says, without the flags that are off. */
export const flagsSet = (state: object): string[] =>
  Object.entries(state).flatMap(([name, value]) => (value && !name.startsWith('_') ? name : []));

/** Sends the event and gives the states that follow from it. */
export async function statesAfter<E extends BlocEvent, S>(
  bloc: BlocEventStateBase<E, S>,
  event: E,
): Promise<S[]> {
  const states: S[] = [];
  const stop = bloc.state.subscribe(() => states.push(bloc.state.latest as S));
  bloc.emitEvent(event);
  await settled();
  stop();
  return states;
}
