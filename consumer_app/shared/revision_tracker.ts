/** Remembers in which order things have changed: what was asked for before a change is old by the time it comes. */
export class RevisionTracker<K = undefined> {
  private count = 0;
  private readonly latest = new Map<K | undefined, number>();

  /** To be called before something is asked for. */
  now(): number {
    return this.count;
  }

  note(key?: K): void {
    this.count += 1;
    this.latest.set(key, this.count);
  }

  hasChangedSince(asked: number, key?: K): boolean {
    return (this.latest.get(key) ?? 0) > asked;
  }
}
