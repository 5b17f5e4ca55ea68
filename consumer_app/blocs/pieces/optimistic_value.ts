import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import { reportIf } from '../../services/http/result';
import type { Caller } from '../bloc_event_state_base';

interface Options<V> {
  /** Sends one choice by `changeAtBackEnd(…, check)`, with whatever options it needs besides. */
  save: (choice: V, caller: Caller, check: ChangeOptions) => Promise<ChangeOutcome>;
  /**
   * Reads what holds after an answer was lost, without a dialog when that fails too. Without it the former
   * choice is taken to hold.
   */
  read?: (caller: Caller) => Promise<V | undefined>;
}

/**
 * A switch that the back end keeps: a like, a follow, a preference. It shows the choice at once, sends one
 * request at a time and the last choice last, and goes back to what holds when that fails.
 */
export class OptimisticValue<V = boolean> {
  shown: V;
  isSaving = false;
  private saved: V;
  /** After a lost answer nobody knows what the back end has, so that the next choice goes out in any case. */
  private isCertain = true;
  private caller: Caller | undefined;

  constructor(
    value: V,
    private readonly options: Options<V>,
  ) {
    this.shown = this.saved = value;
  }

  /** What a newly loaded record says. A choice that is still on its way is newer, unless nothing comes of it. */
  hold(value: V): void {
    this.saved = value;
    if (this.isSaving) return;
    this.shown = value;
    this.isCertain = true;
  }

  /**
   * For a bloc's handler: `yield* choice.choose(true, caller, (outcome) => new LikeState({ … }))`. The first
   * state shows the choice, the last one what came of it. Quick taps in between add a state each, without outcome.
   */
  async *choose<S>(
    value: V,
    caller: Caller,
    state: (outcome?: ChangeOutcome) => S,
  ): AsyncGenerator<S> {
    this.shown = value;
    // "Retry" sends the latest choice again.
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
        // A choice made meanwhile is tried all the same.
        if (outcome !== 'done' && this.shown === sent) return outcome;
      }
      return 'done';
    } finally {
      this.shown = this.saved;
      this.isSaving = false;
    }
  }

  private async save(sent: V): Promise<ChangeOutcome> {
    const { read, save } = this.options;
    const caller = this.caller!;
    let found: V | undefined;
    const outcome = await save(sent, caller, {
      ...(read && {
        async isApplied() {
          found = await read(caller);
          return found === undefined ? undefined : found === sent;
        },
      }),
      // Nobody need hear of a choice that they have taken back meanwhile.
      reportFailure: reportIf(() => this.shown === sent),
    });
    const known = outcome === 'done' ? sent : found;
    if (known !== undefined) this.saved = known;
    if (outcome === 'done' || outcome === 'lost') this.isCertain = known !== undefined;
    return outcome;
  }
}
