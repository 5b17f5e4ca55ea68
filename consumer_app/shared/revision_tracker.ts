/**
 * Detects stale responses, whose data has changed while it was loading. Call `now()` before a request, and `note()`
 * after each change. Drop the response if `hasChangedSince()` returns true.
 */
export class RevisionTracker<K = undefined> {
  private count = 0;
  private readonly latest = new Map<K | undefined, number>();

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
