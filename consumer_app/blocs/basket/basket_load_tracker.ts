/** The id of a line of the basket, or the key of a message about a sold-out line. */
type LineId = number | string | undefined;

/**
 * Detects stale responses. Loads of the basket overlap with each other and with the customer's changes, so they are
 * numbered in the order in which they start. A stale response never undoes a newer change.
 */
export class BasketLoadTracker {
  private loadCount = 0;
  private shownCartLoad = 0;
  private shownQuantityLoad = 0;
  /**
   * For each removed line, the number of the last load whose response may still contain it. `Infinity` while the
   * removal is in flight.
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
   * Call before showing the total quantity that a load has returned. Returns false if it is stale, because a newer load
   * has already set the quantity.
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
   * Call when the request to remove the line has ended. If a later load still contains the line, the basket shows it
   * again.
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
