/** The id of a line of the basket, or the key of a message about a sold-out line. */
type LineId = number | string | undefined;

/**
 * Detects stale responses. Loads of the basket overlap with each other and with the customer's changes, so they are
 * numbered in the order in which they start. A stale response never undoes a newer change.
 */
export class BasketLoadTracker {
  private begun = 0;
  private shownCart = 0;
  private shownQuantity = 0;
  /**
   * For each removed line, the number of the last load whose response may still contain it. `Infinity` while the
   * removal is in flight.
   */
  private readonly removals = new Map<LineId, number>();

  begin(): number {
    this.begun += 1;
    return this.begun;
  }

  isStale(load: number): boolean {
    return load < this.shownCart;
  }

  showCart(load: number): void {
    this.shownCart = load;
  }

  /**
   * Call before showing the total quantity that a load has returned. Returns false if it is stale, because a newer load
   * has already set the quantity.
   */
  showQuantity(load: number): boolean {
    if (load < this.shownQuantity) return false;
    this.shownQuantity = load;
    return true;
  }

  takeOut(line: LineId): void {
    this.removals.set(line, Infinity);
  }

  /**
   * Call when the request to remove the line has ended. If a later load still contains the line, the basket shows it
   * again.
   */
  endRemoval(line: LineId): void {
    this.removals.set(line, this.begun);
  }

  putBack(line: LineId): void {
    if (!this.isBeingRemoved(line)) this.removals.delete(line);
  }

  isBeingRemoved(line: LineId): boolean {
    return this.removals.get(line) === Infinity;
  }

  isLineRemoved(line: LineId): boolean {
    return this.shownCart <= (this.removals.get(line) ?? -1);
  }
}
