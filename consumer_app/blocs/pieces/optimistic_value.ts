import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import { reportIf } from '../../services/http/result';
import type { Caller } from '../bloc_event_state_base';

interface Options<V> {
  /** Sends a value to the back end. Call `changeAtBackEnd` for this, and pass it `changeOptions`. */
  save: (value: V, caller: Caller, changeOptions: ChangeOptions) => Promise<ChangeOutcome>;
  /**
   * Loads the current value from the back end after a lost response. Must not show an error if that fails. Without this
   * option, the previous value is shown after a lost response.
   */
  read?: (caller: Caller) => Promise<V | undefined>;
}

/**
 * An optimistic update, such as a like: shows the customer's new value at once, and rolls back if saving fails. Sends
 * one request at a time. If the customer changes the value during a request, sends the latest value when the request
 * has ended.
 */
export class OptimisticValue<V = boolean> {
  shown: V;
  isSaving = false;
  /** The value at the back end, as far as the app knows. */
  private saved: V;
  /**
   * False if the value at the back end is unknown after a lost response. The next value is then sent even if it equals
   * `saved`.
   */
  private isCertain = true;
  private caller: Caller | undefined;

  constructor(
    value: V,
    private readonly options: Options<V>,
  ) {
    this.shown = this.saved = value;
  }

  /**
   * Call this with the value from a newly loaded record. The loaded value is shown at once. But while the
   * customer's value is being saved, that value stays visible, and the loaded one is shown only if saving fails.
   */
  setSaved(value: V): void {
    this.saved = value;
    if (this.isSaving) return;
    this.shown = value;
    this.isCertain = true;
  }

  /**
   * Shows the customer's new value and saves it. Emits a state at once, and another one with the outcome when saving
   * has ended. Use it in an event handler:
   * `yield* like.change(true, caller, (outcome) => new LikeState({ … }))`.
   * If an earlier call is still saving, that call also saves this value, and emits the outcome. This call emits only
   * the first state.
   */
  async *change<S>(
    value: V,
    caller: Caller,
    state: (outcome?: ChangeOutcome) => S,
  ): AsyncGenerator<S> {
    this.shown = value;
    // If saving fails, "Retry" emits the event in `caller` again. Keep the latest caller, so that "Retry" sends the
    // latest value.
    this.caller = caller;
    if (this.isSaving) {
      yield state();
      return;
    }
    this.isSaving = true;
    const saving = this.saveLatest();
    yield state();
    yield state(await saving);
  }

  private async saveLatest(): Promise<ChangeOutcome> {
    try {
      while (this.shown !== this.saved || !this.isCertain) {
        const sent = this.shown;
        const outcome = await this.save(sent);
        // Stop after a failure. But if the customer has changed the value during the request, send the new one.
        if (outcome !== 'done' && this.shown === sent) return outcome;
      }
      return 'done';
    } finally {
      // Rolls back after a failure. After a success, both values are already equal.
      this.shown = this.saved;
      this.isSaving = false;
    }
  }

  private async save(sent: V): Promise<ChangeOutcome> {
    const { read, save } = this.options;
    const caller = this.caller!;
    let loadedValue: V | undefined;
    const outcome = await save(sent, caller, {
      ...(read && {
        async isApplied() {
          loadedValue = await read(caller);
          return loadedValue === undefined ? undefined : loadedValue === sent;
        },
      }),
      // Don't report the failure if the customer has already changed the value.
      onFailure: reportIf(() => this.shown === sent),
    });
    const savedValue = outcome === 'done' ? sent : loadedValue;
    if (savedValue !== undefined) this.saved = savedValue;
    if (outcome === 'done' || outcome === 'lost') this.isCertain = savedValue !== undefined;
    return outcome;
  }
}
