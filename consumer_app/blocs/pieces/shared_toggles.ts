import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import { createCustomerGuard } from '../../shared/customer_guard';
import { StateStream } from '../../shared/state_stream';
import type { Caller } from '../bloc_event_state_base';
import { OptimisticValue } from './optimistic_value';

export type SaveToggle = (
  key: string,
  choice: boolean,
  caller: Caller,
  check: ChangeOptions,
) => Promise<ChangeOutcome>;

interface Options<R> {
  save: SaveToggle;
  /** What a loaded record says: the key of each item, and whether the customer has chosen it. */
  tell: (record: R) => readonly (readonly [key: string | undefined, value: boolean | undefined])[];
  /** Looks up one item after an answer was lost, without a dialog when that fails too. */
  lookUp: (key: string, caller: Caller) => Promise<boolean | undefined>;
}

/**
 * Switches that several pages show at once, one for each item: which people the customer follows, which groups
 * they have joined. They belong to none of these pages, so all of them agree. What the back end has comes in by
 * `read` alone: a switch whose record was loaded past it would stay off.
 */
export class SharedToggles<R> {
  /** Tells the item of every change, whichever page made it. */
  readonly state = new StateStream<string>();
  /** Grows whenever the customer has a say. */
  changeCount = 0;
  private readonly choices = new Map<string, OptimisticValue>();
  /** Grows with each say and with each reading. */
  private time = 0;
  /** When the customer had a say about each item, or began to read what is known of it. */
  private readonly known = new Map<string, number>();
  /** How the latest choice of each item goes out, where a page sends it another way. */
  private readonly ways = new Map<string, SaveToggle>();

  /** The next customer has choices of their own. */
  private readonly isSameCustomer = createCustomerGuard();

  constructor(private readonly options: Options<R>) {}

  /**
   * Loads records, and takes up what they say. What was on its way while the customer changed it does not undo the
   * change, and a late answer takes the place of no newer one.
   */
  async read<T>(
    load: () => Promise<T | undefined>,
    recordsOf: (found: T) => readonly R[],
  ): Promise<T | undefined> {
    const begun = ++this.time;
    const found = await load();
    for (const record of found === undefined ? [] : recordsOf(found)) {
      for (const [key, value] of this.options.tell(record)) {
        if (key === undefined) continue;
        // The switch of a record that leaves it open is there, too, and off.
        this.toggleFor(key);
        if (value !== undefined && (this.known.get(key) ?? 0) <= begun)
          this.hold(key, value, begun);
      }
    }
    return found;
  }

  /** False for an item whose record was loaded past `read`. */
  hasToggleFor(key: string): boolean {
    return this.choices.has(key);
  }

  toggleFor(key: string): OptimisticValue {
    const { lookUp, save } = this.options;
    const choice =
      this.choices.get(key) ??
      new OptimisticValue(false, {
        save: (sent, caller, check) => (this.ways.get(key) ?? save)(key, sent, caller, check),
        read: (caller) => lookUp(key, caller),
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
    return count + Number(this.toggleFor(key).shown) - Number(value);
  }

  /** For buttons that show when they are busy: another tap is then no change of mind. */
  async *press<S>(...choice: Parameters<typeof this.choose<S>>): AsyncGenerator<S> {
    const [key] = choice;
    if (!this.toggleFor(key).isSaving) yield* this.choose(...choice);
  }

  /** "Retry" can send it again, though never in another customer's name. */
  async *choose<S>(
    key: string,
    value: boolean,
    caller: Caller,
    state: (outcome?: ChangeOutcome) => S,
    save = this.options.save,
  ): AsyncGenerator<S> {
    if (!this.isSameCustomer()) return;
    this.ways.set(key, save);
    const choice = this.toggleFor(key);
    // Whoever chooses what no record has told of changes it.
    if (!this.known.has(key)) choice.hold(!value);
    yield* choice.choose(value, caller, (outcome) => {
      this.noteChange(key);
      return state(outcome);
    });
  }

  /** The customer has made this choice elsewhere, as by following a maker after a rating. */
  note(key: string, value: boolean): void {
    this.changeCount += 1;
    this.hold(key, value, ++this.time);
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

  private hold(key: string, value: boolean, time: number): void {
    this.toggleFor(key).hold(value);
    this.known.set(key, time);
    this.state.publish(key);
  }

  private noteChange(key: string): void {
    this.changeCount += 1;
    this.known.set(key, ++this.time);
    this.state.publish(key);
  }
}
