import { HttpService } from '../../services/http_service';
import { checkApplied } from '../../services/http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import type { Caller } from '../bloc_event_state_base';

interface IdempotentChange<Before> {
  /** Identifies the change. It includes every value that makes it a different change, such as the skipped case. */
  readonly idempotencyKey: string;
  readonly caller: Caller;
  readonly send: (check: ChangeOptions) => Promise<ChangeOutcome>;
  /** The state that `isApplied` compares with. `send` can fill in values that it reads first. */
  readonly before: Before;
  /** Checks whether the change was applied. `before` is that of the first attempt whose response was lost. */
  readonly isApplied: (before: Before) => Promise<boolean | undefined>;
}

/** Sends changes that are not idempotent, such as skipping a delivery. Checks before it resends one. */
export class IdempotentChanges<Before = undefined> {
  /** The `before` of each change whose response was lost. If it were read again, it could include the change itself. */
  private readonly inDoubt = new Map<string, Before>();

  async make(change: IdempotentChange<Before>): Promise<ChangeOutcome> {
    const { caller, idempotencyKey, send } = change;
    const isRepeated = this.inDoubt.has(idempotencyKey);
    const before = isRepeated ? this.inDoubt.get(idempotencyKey)! : change.before;
    const isApplied = () => change.isApplied(before);
    if (isRepeated) {
      const isDone = await checkApplied(caller, isApplied);
      if (isDone === true) this.inDoubt.delete(idempotencyKey);
      if (isDone === undefined) HttpService.instance().reportNoResponse(caller);
      if (isDone === 'givenUp') HttpService.instance().reportUnknownResult(caller);
      if (isDone !== false) return isDone === true ? 'done' : 'lost';
    }
    const outcome = await send({ isApplied, refusesDuplicates: true });
    if (outcome === 'lost') this.inDoubt.set(idempotencyKey, before);
    else this.inDoubt.delete(idempotencyKey);
    return outcome;
  }
}
