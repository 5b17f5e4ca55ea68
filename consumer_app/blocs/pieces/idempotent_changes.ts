import { checkApplied } from '../../services/http/back_end_call';
import { reportLost } from '../../services/http/changes';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import type { ReportOptions } from '../../services/http/result';
import type { Caller } from '../bloc_event_state_base';

/** A change that the back end would apply twice if it received the request twice. */
interface NonIdempotentChange<Before> {
  /**
   * Identifies the change. Include every value that makes it a different change, such as the id of the skipped case.
   */
  readonly idempotencyKey: string;
  readonly caller: Caller;
  /** Sends the change, and reports its failures. */
  readonly send: (changeOptions: ChangeOptions) => Promise<ChangeOutcome>;
  /**
   * The state before the change, for `isApplied`. If `send` first loads a newer state, it may write that into this
   * object.
   */
  readonly before: Before;
  /**
   * Checks whether the change was applied, for example by comparing the current state with `before`. In a retry after a
   * lost response, `before` is the state before the first attempt.
   */
  readonly isApplied: (before: Before) => Promise<boolean | undefined>;
  /**
   * Handles the failure of a retry that isn't sent, because the app can't check whether the first attempt was applied.
   */
  readonly onFailure?: ReportOptions['onFailure'];
}

/**
 * Makes changes idempotent that the back end would otherwise apply twice, such as skipping a delivery. Before a retry
 * after a lost response, checks whether the earlier attempt was applied.
 */
export class IdempotentChanges<Before = undefined> {
  /**
   * For each change whose response was lost, the state before the first attempt, by idempotency key. A retry can't use
   * the current state for its check, since that may already include the change.
   */
  private readonly unconfirmed = new Map<string, Before>();

  async apply(change: NonIdempotentChange<Before>): Promise<ChangeOutcome> {
    const { caller, idempotencyKey, send } = change;
    const isRepeated = this.unconfirmed.has(idempotencyKey);
    const before = isRepeated ? this.unconfirmed.get(idempotencyKey)! : change.before;
    const isApplied = () => change.isApplied(before);
    if (isRepeated) {
      const check = await checkApplied(caller, isApplied);
      if (check === 'applied') {
        this.unconfirmed.delete(idempotencyKey);
        return 'done';
      }
      if (check !== 'notApplied') return reportLost(caller, check, change);
    }
    const outcome = await send({ isApplied, refusesDuplicates: true });
    if (outcome === 'lost') this.unconfirmed.set(idempotencyKey, before);
    else this.unconfirmed.delete(idempotencyKey);
    return outcome;
  }

  /** Call this if other loaded data shows that a lost change was applied. The next change then isn't taken for a retry. */
  confirm(idempotencyKey: string): void {
    this.unconfirmed.delete(idempotencyKey);
  }
}
