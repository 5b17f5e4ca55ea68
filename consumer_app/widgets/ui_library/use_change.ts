import { ChangeBloc, ChangeEvent } from '../../blocs/pieces/change_bloc';
import type { Caller } from '../../blocs/bloc_event_state_base';
import type { ChangeOutcome } from '../../services/http/changes';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';

/**
 * For a sheet or a page that saves one thing: `save` sends it, once at a time, and `onSettled` hears what came
 * of it, unless the view has gone by then: what others have to know belongs into `save`. "Retry" in an error
 * dialog sends it again.
 */
export function useChange(onSettled: (outcome: ChangeOutcome) => void) {
  const bloc = useOwnedBloc(() => new ChangeBloc());
  const { state } = useBlocState(bloc);
  useBlocEffect(bloc, ({ outcome }) => outcome && onSettled(outcome), { replay: false });
  return {
    /** Stays set once the change is done: the button's label would show again while the view closes. */
    isBusy: state?.isSaving === true || state?.outcome === 'done',
    save: (send: (caller: Caller) => Promise<ChangeOutcome>) =>
      bloc.emitEvent(new ChangeEvent(send)),
  };
}
