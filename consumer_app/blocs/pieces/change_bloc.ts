import type { ChangeOutcome } from '../../services/http/changes';
import { BlocEvent, BlocEventStateBase } from '../bloc_event_state_base';
import type { Caller } from '../bloc_event_state_base';
import { absent, blocState } from '../bloc_state';

type Send = (caller: Caller) => Promise<ChangeOutcome>;

export class ChangeEvent extends BlocEvent {
  protected readonly _kind = 'change';

  constructor(readonly send: Send) {
    super();
  }
}

class ChangeState extends blocState({
  isSaving: false,
  /** The result of the latest change. */
  outcome: absent<ChangeOutcome>(),
}) {}

/** Saves the change that a sheet or page makes. While saving, ignores further taps, to prevent duplicates. */
export class ChangeBloc extends BlocEventStateBase<ChangeEvent, ChangeState> {
  protected override readonly outlivesPage = () => true;
  private isSaving = false;

  protected async *eventHandler(event: ChangeEvent): AsyncGenerator<ChangeState> {
    if (this.isSaving) return;
    this.isSaving = true;
    yield new ChangeState({ isSaving: true });
    try {
      yield new ChangeState({ outcome: await event.send({ event, bloc: this }) });
    } finally {
      this.isSaving = false;
    }
  }

  protected override failureState(): ChangeState {
    return new ChangeState({ outcome: 'lost' });
  }
}
