import { ChangeBloc, ChangeEvent } from '../../blocs/pieces/change_bloc';
import type { Caller } from '../../blocs/bloc_event_state_base';
import type { ChangeOutcome } from '../../services/http/changes';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';

/**
 * Saves the change that a page or a sheet makes. `save` does nothing while a change is in flight. `onSettled` is called
 * with the outcome, also after "Retry" in an error dialog. It isn't called after the view was unmounted, so code that
 * must always run belongs in `save`.
 */
export function useChange(onSettled: (outcome: ChangeOutcome) => void) {
  const bloc = useOwnedBloc(() => new ChangeBloc());
  const { state } = useBlocState(bloc);
  useBlocEffect(bloc, ({ outcome }) => outcome && onSettled(outcome), { replay: false });
  return {
    /** True while saving, and after a success. Keeps the button's spinner visible until the view has closed. */
    isBusy: state?.isSaving === true || state?.outcome === 'done',
    save: (send: (caller: Caller) => Promise<ChangeOutcome>) =>
      bloc.emitEvent(new ChangeEvent(send)),
  };
}
