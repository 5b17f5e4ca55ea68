import { HttpService } from '../../services/http_service';
import { lookForChange } from '../../services/http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import type { Caller } from '../bloc_event_state_base';

interface SingleChange<Before> {
  /** Identifies the change. It includes every value that makes it a different change, such as the skipped case. */
  readonly name: string;
  readonly caller: Caller;
  readonly send: (check: ChangeOptions) => Promise<ChangeOutcome>;
  /** The state that `holds` compares with. `send` can fill in values that it reads first. */
  readonly before: Before;
  /** Checks whether the change was applied. `before` is that of the first attempt whose response was lost. */
  readonly holds: (before: Before) => Promise<boolean | undefined>;
}

/** Sends changes that are not idempotent, such as skipping a delivery. Checks before it resends one. */
export class SingleChanges<Before = undefined> {
  /** The `before` of each change whose response was lost. If it were read again, it could include the change itself. */
  private readonly inDoubt = new Map<string, Before>();

  async make(change: SingleChange<Before>): Promise<ChangeOutcome> {
    const { caller, name, send } = change;
    const isRepeated = this.inDoubt.has(name);
    const before = isRepeated ? this.inDoubt.get(name)! : change.before;
    const holds = () => change.holds(before);
    if (isRepeated) {
      const isDone = await lookForChange(caller, holds);
      if (isDone === true) this.inDoubt.delete(name);
      if (isDone === undefined) HttpService.instance().tellOfSilence(caller);
      if (isDone !== false) return isDone === true ? 'done' : 'lost';
    }
    const outcome = await send({ holds, refusesRepeats: true });
    if (outcome === 'lost') this.inDoubt.set(name, before);
    else this.inDoubt.delete(name);
    return outcome;
  }
}
