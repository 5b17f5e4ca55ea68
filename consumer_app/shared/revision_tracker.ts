/**
 * Detects stale responses: those whose data was changed while the request was in flight. Call `now()` before a request,
 * and `recordChange()` after each change. Drop the response if `hasChangedSince()` returns true.
 */
export class RevisionTracker<K = undefined> {
  private count = 0;
  private readonly latest = new Map<K | undefined, number>();

  now(): number {
    return this.count;
  }

  recordChange(key?: K): void {
    this.count += 1;
    this.latest.set(key, this.count);
  }

  hasChangedSince(revision: number, key?: K): boolean {
    return (this.latest.get(key) ?? 0) > revision;
  }
}
