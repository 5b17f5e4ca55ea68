import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import { ChangeLog } from '../../shared/change_log';
import { noteCustomer } from '../../shared/former_customer';
import { StateStream } from '../../shared/state_stream';
import type { Caller } from '../bloc_event_state_base';
import { SavedChoice } from './saved_choice';

export type SaveChoice = (
  key: string,
  choice: boolean,
  caller: Caller,
  check: ChangeOptions,
) => Promise<ChangeOutcome>;

interface Options {
  save: SaveChoice;
  /** Reads what holds after an answer was lost, without a dialog when that fails too. */
  read: (key: string, caller: Caller) => Promise<boolean | undefined>;
}

/**
 * Switches that several pages show at once, one for each item: which people the customer follows, which groups
 * they have joined. They belong to none of these pages, so all of them agree.
 */
export class SharedChoices {
  /** Tells the item of every change, whichever page made it. */
  readonly state = new StateStream<string>();
  private readonly choices = new Map<string, SavedChoice>();
  /** When the customer last had a say about each item. */
  private readonly changes = new ChangeLog<string>();
  /** How the latest choice of each item goes out, where a page sends it another way. */
  private readonly ways = new Map<string, SaveChoice>();

  /** The next customer has choices of their own. */
  private readonly isStillHere = noteCustomer();

  constructor(private readonly options: Options) {}

  /** `value` is what the record at hand says. It counts only as long as nothing newer is known. */
  choiceFor(key: string, value = false): SavedChoice {
    const { read, save } = this.options;
    const choice =
      this.choices.get(key) ??
      new SavedChoice(value, {
        save: (sent, caller, check) => (this.ways.get(key) ?? save)(key, sent, caller, check),
        read: (caller) => read(key, caller),
      });
    this.choices.set(key, choice);
    return choice;
  }

  /**
   * How many have chosen it, where the record at hand says `count` and what the customer had chosen by then. One that
   * leaves this open can have counted them already.
   */
  countFor(key: string, value?: boolean, count = 0): number {
    if (value === undefined) return count;
    return count + Number(this.choiceFor(key, value).shown) - Number(value);
  }

  /** For buttons that show when they are busy: another tap is then no change of mind. */
  async *press<S>(...choice: Parameters<typeof this.choose<S>>): AsyncGenerator<S> {
    const [key, value] = choice;
    if (!this.choiceFor(key, !value).isSaving) yield* this.choose(...choice);
  }

  /** "Retry" and a new sign-in can send it again, though never in another customer's name. */
  async *choose<S>(
    key: string,
    value: boolean,
    caller: Caller,
    state: (outcome?: ChangeOutcome) => S,
    save = this.options.save,
  ): AsyncGenerator<S> {
    if (!this.isStillHere()) return;
    this.ways.set(key, save);
    yield* this.choiceFor(key, !value).choose(value, caller, (outcome) => {
      this.noteChange(key);
      return state(outcome);
    });
  }

  /** The customer has made this choice elsewhere, as by following a maker after a rating. */
  note(key: string, value: boolean): void {
    this.hold(key, value, this.begin());
    this.noteChange(key);
  }

  /** Once the back end has answered all that is on its way. */
  async settle(): Promise<void> {
    while ([...this.choices.values()].some(({ isSaving }) => isSaving)) {
      await new Promise<void>((resolve) => {
        const stop = this.state.subscribe(() => {
          stop();
          resolve();
        });
      });
    }
  }

  /** To be called before records are asked for that tell of these items. */
  begin(): number {
    return this.changes.now();
  }

  /** What was on its way while the customer changed it does not undo the change. */
  hold(key: string, value: boolean, begun: number): void {
    if (this.changes.hasChangedSince(begun, key)) return;
    this.choiceFor(key, value).hold(value);
    this.state.publish(key);
  }

  private noteChange(key: string): void {
    this.changes.note(key);
    this.state.publish(key);
  }
}
