import { checkApplied } from '../../services/http/back_end_call';
import { reportLost } from '../../services/http/changes';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import type { ReportOptions } from '../../services/http/result';
import type { Caller } from '../bloc_event_state_base';

/**
 * A change that must not be applied twice, such as skipping a delivery. `send` must report its own failures.
 * `onFailure` is called if a retry is not sent, because the app can't check whether the first attempt was applied.
 */
interface NonIdempotentChange<Before> extends ReportOptions {
  /**
   * Identifies the change. Include every value that makes it a different change, such as the id of the skipped case.
   */
  readonly idempotencyKey: string;
  readonly caller: Caller;
  readonly send: (changeOptions: ChangeOptions) => Promise<ChangeOutcome>;
  /**
   * The state before the change, for `isApplied`. If `send` loads a newer state before it sends the change, it may
   * update this object.
   */
  readonly before: Before;
  /**
   * Checks whether the change was applied, for example by comparing the current state with `before`. In a retry after a
   * lost response, `before` is the state before the first attempt.
   */
  readonly isApplied: (before: Before) => Promise<boolean | undefined>;
}

/**
 * Prevents duplicates of changes that are not idempotent, such as skipping a delivery. Before a retry after a lost
 * response, checks whether the earlier attempt was applied.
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
}
