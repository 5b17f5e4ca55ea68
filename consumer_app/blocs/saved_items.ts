import type { ChangeOutcome } from '../services/http/back_end_call';

interface SavedItem {
  readonly id?: number | undefined;
}

/**
 * What a customer has saved, in the back end's order. Something that is being removed is out of sight at
 * once, and back in its place if that fails. A list that was asked for earlier never replaces a newer one.
 */
export class SavedItems<T extends SavedItem> {
  private loaded: readonly T[] | undefined;
  private readonly removed = new Set<number | undefined>();
  private latestLoad = 0;

  /** Nothing while a list is loading, and after that has failed. */
  get shown(): readonly T[] | undefined {
    return this.loaded?.filter(({ id }) => !this.removed.has(id));
  }

  /** Answers whether there is a list now, or nothing when a newer one is on its way. */
  async load(fetch: () => Promise<readonly T[] | undefined>): Promise<boolean | undefined> {
    this.latestLoad += 1;
    const thisLoad = this.latestLoad;
    this.loaded = undefined;
    const items = await fetch();
    if (thisLoad !== this.latestLoad) return undefined;
    this.loaded = items;
    return items !== undefined;
  }

  async remove({ id }: T, removal: Promise<ChangeOutcome>): Promise<ChangeOutcome> {
    this.removed.add(id);
    let outcome: ChangeOutcome;
    try {
      outcome = await removal;
    } finally {
      if (outcome !== 'done') this.removed.delete(id);
    }
    return outcome;
  }
}
