/** Of a line, or the name of a message about one that is no longer there. */
type LineId = number | string | undefined;

/**
 * Loads of the basket overlap with each other and with the customer's changes. They are numbered as
 * they begin, so that an old reply never undoes on the screen what has happened since.
 */
export class BasketLoads {
  private begun = 0;
  private shownCart = 0;
  private shownQuantity = 0;
  /** For each line that was taken out: the last load that may still list it. */
  private readonly removals = new Map<LineId, number>();

  begin(): number {
    this.begun += 1;
    return this.begun;
  }

  isOvertaken(load: number): boolean {
    return load < this.shownCart;
  }

  showCart(load: number): void {
    this.shownCart = load;
  }

  /** False when a newer load has told how much is in the basket. */
  showQuantity(load: number): boolean {
    if (load < this.shownQuantity) return false;
    this.shownQuantity = load;
    return true;
  }

  takeOut(line: LineId): void {
    this.removals.set(line, Infinity);
  }

  /** The request is over, so loads that begin from now on know better. */
  endRemoval(line: LineId): void {
    this.removals.set(line, this.begun);
  }

  putBack(line: LineId): void {
    if (!this.isBeingTakenOut(line)) this.removals.delete(line);
  }

  /** Whether the back end has yet to answer. */
  isBeingTakenOut(line: LineId): boolean {
    return this.removals.get(line) === Infinity;
  }

  isTakenOut(line: LineId): boolean {
    return this.shownCart <= (this.removals.get(line) ?? -1);
  }
}
