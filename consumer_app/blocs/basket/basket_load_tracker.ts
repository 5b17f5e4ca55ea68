/** The id of a line of the basket, or the key of a message about a sold-out line. */
type LineId = number | string | undefined;

/**
 * Detects stale responses, by numbering the loads of the basket in the order in which they start. Without this, a slow
 * response could replace a newer basket, or show a removed line again.
 */
export class BasketLoadTracker {
  private loadCount = 0;
  private shownCartLoad = 0;
  private shownQuantityLoad = 0;
  /**
   * For each removed line, the number of the last load whose response may still contain the line. The line stays hidden
   * until the response to a later load is shown. `Infinity` while the removal is in flight.
   */
  private readonly removals = new Map<LineId, number>();

  begin(): number {
    this.loadCount += 1;
    return this.loadCount;
  }

  isStale(load: number): boolean {
    return load < this.shownCartLoad;
  }

  showCart(load: number): void {
    this.shownCartLoad = load;
  }

  /**
   * Call this before showing the total quantity from a load. Returns false if a newer load has already set the
   * quantity.
   */
  showQuantity(load: number): boolean {
    if (load < this.shownQuantityLoad) return false;
    this.shownQuantityLoad = load;
    return true;
  }

  beginRemoval(line: LineId): void {
    this.removals.set(line, Infinity);
  }

  /**
   * Call this when the request to remove the line has ended. If a load that begins afterwards still contains the line,
   * the basket shows the line again.
   */
  endRemoval(line: LineId): void {
    this.removals.set(line, this.loadCount);
  }

  restore(line: LineId): void {
    if (!this.isBeingRemoved(line)) this.removals.delete(line);
  }

  isBeingRemoved(line: LineId): boolean {
    return this.removals.get(line) === Infinity;
  }

  isLineRemoved(line: LineId): boolean {
    return this.shownCartLoad <= (this.removals.get(line) ?? -1);
  }
}
