import { HttpService } from '../../services/http_service';
import { lookForChange } from '../../services/http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import type { Caller } from '../bloc_event_state_base';

interface SingleChange {
  /**
   * The same for all that ask for the same. It says what exactly is changed, such as the case that is left out: whoever asks
   * for the next one means another change.
   */
  readonly name: string;
  readonly caller: Caller;
  readonly send: (check: ChangeOptions) => Promise<ChangeOutcome>;
  /** Reads whether it was done all the same. It can compare with what was there before the change. */
  readonly holds: () => Promise<boolean | undefined>;
}

/** For changes that must not be made twice, such as leaving out a delivery. */
export class SingleChanges {
  /**
   * What got no answer may still be done later. It is not sent again before that is known. The first look is asked, since
   * a later one would compare with what the change itself may have left there.
   */
  private readonly inDoubt = new Map<string, SingleChange['holds']>();

  async make({ caller, holds: look, name, send }: SingleChange): Promise<ChangeOutcome> {
    const former = this.inDoubt.get(name);
    const holds = former ?? look;
    if (former) {
      const isDone = await lookForChange(caller, holds);
      if (isDone === true) this.inDoubt.delete(name);
      if (isDone === undefined) HttpService.instance().tellOfSilence(caller);
      if (isDone !== false) return isDone === true ? 'done' : 'lost';
    }
    const outcome = await send({ holds, refusesRepeats: true });
    if (outcome === 'lost') this.inDoubt.set(name, holds);
    else this.inDoubt.delete(name);
    return outcome;
  }
}
