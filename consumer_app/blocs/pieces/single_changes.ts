import { HttpService } from '../../services/http_service';
import { lookSoon } from '../../services/http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import type { Caller } from '../bloc_event_state_base';

interface SingleChange {
  /** The same for all that ask for the same. */
  readonly name: string;
  readonly caller: Caller;
  readonly send: (check: ChangeOptions) => Promise<ChangeOutcome>;
  /** Reads whether it was done all the same. */
  readonly holds: () => Promise<boolean | undefined>;
}

/** For changes that must not be made twice, such as leaving out a delivery. */
export class SingleChanges {
  /** What got no answer may still be done later. It is not sent again before that is known. */
  private readonly inDoubt = new Set<string>();

  async make({ caller, holds, name, send }: SingleChange): Promise<ChangeOutcome> {
    if (this.inDoubt.has(name)) {
      const isDone = await lookSoon(holds());
      if (isDone) this.inDoubt.delete(name);
      if (isDone === undefined) HttpService.instance().tellOfSilence(caller);
      if (isDone !== false) return isDone ? 'done' : 'lost';
    }
    const outcome = await send({ holds, refusesRepeats: true });
    if (outcome === 'lost') this.inDoubt.add(name);
    else this.inDoubt.delete(name);
    return outcome;
  }
}
