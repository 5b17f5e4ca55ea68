import { checkApplied } from '../../services/http/back_end_call';
import { reportLost } from '../../services/http/changes';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import type { ReportOptions } from '../../services/http/result';
import type { Caller } from '../bloc_event_state_base';

/**
 * A change that must not be applied twice, such as skipping a delivery. `send` reports its own failures.
 * `reportFailure` is called only if the app can't check whether an earlier attempt was applied.
 */
interface IdempotentChange<Before> extends ReportOptions {
  /**
   * Identifies the change. Include every value that makes it a different change, such as the id of the skipped case.
   */
  readonly idempotencyKey: string;
  readonly caller: Caller;
  readonly send: (changeOptions: ChangeOptions) => Promise<ChangeOutcome>;
  /** The state before the change, for `isApplied`. `send` may update this object if it loads a newer state first. */
  readonly before: Before;
  /**
   * Compares the current state with `before`, to check whether the change was applied. When the change is retried after
   * a lost response, `before` is still that of the first attempt.
   */
  readonly isApplied: (before: Before) => Promise<boolean | undefined>;
}

/**
 * Prevents duplicates of changes that are not idempotent, such as skipping a delivery. If the response to an earlier
 * attempt was lost, checks whether the change was applied before sending it again.
 */
export class IdempotentChanges<Before = undefined> {
  /**
   * The state before each change whose response was lost, by idempotency key. A retry compares with it, because a state
   * that is loaded later could already include the change.
   */
  private readonly unconfirmed = new Map<string, Before>();

  async apply(change: IdempotentChange<Before>): Promise<ChangeOutcome> {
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
