import { ChangeBloc, ChangeEvent } from '../../blocs/pieces/change_bloc';
import type { Caller } from '../../blocs/bloc_event_state_base';
import type { ChangeOutcome } from '../../services/http/changes';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';

/**
 * For a sheet or a page that saves a single change. `save` sends it, unless a change is already in flight. "Retry" in
 * an error dialog sends the change again. `onSettled` is called with the outcome, but not after the view was unmounted:
 * code that must always run belongs in `save`.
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
