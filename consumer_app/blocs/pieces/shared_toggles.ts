import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import { createCustomerGuard } from '../../shared/create_customer_guard';
import { StateStream } from '../../shared/state_stream';
import type { Caller } from '../bloc_event_state_base';
import { OptimisticValue } from './optimistic_value';

export type SaveToggle = (
  key: string,
  value: boolean,
  caller: Caller,
  changeOptions: ChangeOptions,
) => Promise<ChangeOutcome>;

interface Options<R> {
  save: SaveToggle;
  /** Returns the toggles in a loaded record: the key of each item, and whether its toggle is on. */
  togglesIn: (
    record: R,
  ) => readonly (readonly [key: string | undefined, value: boolean | undefined])[];
  /**
   * Loads the current value of one toggle, for example after a lost response. Must not show an error if this request
   * fails.
   */
  lookUp: (key: string, caller: Caller) => Promise<boolean | undefined>;
}

/**
 * Toggles that several pages show at once, such as "Follow" for each person. All pages share one toggle for each item,
 * so they show the same value. Changes are optimistic. Load the items' records with `read`: otherwise their toggles
 * look turned off.
 */
export class SharedToggles<R> {
  /** Emits the key of a toggle each time it is loaded, changed or saved. */
  readonly state = new StateStream<string>();
  /** Increases when a toggle changes, and when it has been saved. Compare it to find out whether a list is stale. */
  revision = 0;
  private readonly toggles = new Map<string, OptimisticValue>();
  /** A logical clock, which advances with each change and each read. Comparing its values detects stale responses. */
  private clock = 0;
  /**
   * For each toggle, the `clock` value of its latest change or load. A loaded value is as old as its request, not as
   * its response.
   */
  private readonly updatedAt = new Map<string, number>();
  /** For each toggle, the `save` function of the latest call of `change`. */
  private readonly saveFunctions = new Map<string, SaveToggle>();

  private readonly isSameCustomer = createCustomerGuard();

  constructor(private readonly options: Options<R>) {}

  /**
   * Loads records, and sets their toggles. Skips each toggle that has changed during the request: it was tapped or
   * saved, or a newer request has already set it.
   */
  async read<T>(
    load: () => Promise<T | undefined>,
    recordsOf: (loaded: T) => readonly R[],
  ): Promise<T | undefined> {
    const startedAt = ++this.clock;
    const loaded = await load();
    for (const record of loaded === undefined ? [] : recordsOf(loaded)) {
      for (const [key, value] of this.options.togglesIn(record)) {
        if (key === undefined) continue;
        // Create the toggle even if the record contains no value for it. A new toggle is off.
        const toggle = this.toggleFor(key);
        if (value === undefined || startedAt < (this.updatedAt.get(key) ?? 0)) continue;
        toggle.setSaved(value);
        this.updatedAt.set(key, startedAt);
        this.state.publish(key);
      }
    }
    return loaded;
  }

  /** True if the toggle exists: `read` has loaded its record, or `toggleFor` has created it, turned off. */
  hasToggleFor(key: string): boolean {
    return this.toggles.has(key);
  }

  toggleFor(key: string): OptimisticValue {
    const { lookUp, save } = this.options;
    const toggle =
      this.toggles.get(key) ??
      new OptimisticValue(false, {
        save: (sent, caller, changeOptions) =>
          (this.saveFunctions.get(key) ?? save)(key, sent, caller, changeOptions),
        read: (caller) => lookUp(key, caller),
      });
    this.toggles.set(key, toggle);
    return toggle;
  }

  /**
   * Returns how many people have turned on a toggle, such as the followers of a winemaker. Pass the values from the
   * loaded record: the number of people as `count`, and whether the customer is one of them as `value`. Adjusts `count`
   * if the customer has changed the toggle since the load. Without `value`, returns `count`.
   */
  countFor(key: string, value?: boolean, count = 0): number {
    if (value === undefined) return count;
    return count + Number(this.toggleFor(key).shown) - Number(value);
  }

  /**
   * Like `change`, but ignores taps while the toggle is saving. For buttons that show a spinner, where a second tap is
   * an accident.
   */
  async *changeUnlessSaving<S>(...change: Parameters<typeof this.change<S>>): AsyncGenerator<S> {
    const [key] = change;
    if (!this.toggleFor(key).isSaving) yield* this.change(...change);
  }

  /**
   * Changes a toggle, and saves it. Does nothing if another customer has signed in: "Retry" in an old error dialog must
   * not change the toggles of that customer.
   */
  async *change<S>(
    key: string,
    value: boolean,
    caller: Caller,
    state: (outcome?: ChangeOutcome) => S,
    save = this.options.save,
  ): AsyncGenerator<S> {
    if (!this.isSameCustomer()) return;
    this.saveFunctions.set(key, save);
    const toggle = this.toggleFor(key);
    // If the current value was never loaded, assume the opposite of the new one. Otherwise the new value could look
    // saved, and would not be sent.
    if (!this.updatedAt.has(key)) toggle.setSaved(!value);
    yield* toggle.change(value, caller, (outcome) => {
      this.markChanged(key);
      return state(outcome);
    });
  }

  /**
   * Sets a toggle without sending a request. Call this if another request has already saved the value, for example when
   * the customer follows a winemaker while rating a wine.
   */
  setSaved(key: string, value: boolean): void {
    this.toggleFor(key).setSaved(value);
    this.markChanged(key);
  }

  /** Resolves when no toggle is being saved. */
  async settle(): Promise<void> {
    while ([...this.toggles.values()].some(({ isSaving }) => isSaving)) {
      await new Promise<void>((resolve) => {
        const stop = this.state.subscribe(() => {
          stop();
          resolve();
        });
      });
    }
  }

  private markChanged(key: string): void {
    this.revision += 1;
    this.updatedAt.set(key, ++this.clock);
    this.state.publish(key);
  }
}
