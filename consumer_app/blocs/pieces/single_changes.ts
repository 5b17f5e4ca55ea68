import { HttpService } from '../../services/http_service';
import { lookForChange } from '../../services/http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import type { Caller } from '../bloc_event_state_base';

interface SingleChange<Before> {
  /** Identifies the change. It includes every value that makes it a different change, such as the skipped case. */
  readonly name: string;
  readonly caller: Caller;
  readonly send: (check: ChangeOptions) => Promise<ChangeOutcome>;
  /** The state that `holds` compares with. Set its values in `send` if they are read there. */
  readonly before: Before;
  /** Checks whether the change was applied. `before` is that of the first attempt whose response was lost. */
  readonly holds: (before: Before) => Promise<boolean | undefined>;
}

/** Sends changes that are not idempotent, such as skipping a delivery. After a lost response it checks before it resends. */
export class SingleChanges<Before = undefined> {
  /** By name: the `before` of each change whose response was lost. A later one could include that very change. */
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
