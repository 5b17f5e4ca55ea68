import type { Catalogue } from './catalogue.ts';
import type { Item } from './seed/item.ts';

export interface BasketLine {
  id: number;
  productId: number;
  quantity: number;
  /** The id of the offer, if this line is a free sample. */
  freeBottleId?: number;
}

export interface ExpiredLine extends BasketLine {
  reason: string;
}

/** A customer's basket. Stores only the lines, from which all totals are calculated. */
export class Basket {
  lines: BasketLine[] = [];
  /** Lines that the shop has removed. They stay here until the customer replaces them or dismisses their messages. */
  expired: ExpiredLine[] = [];
  private savedForLater: BasketLine[] = [];
  readonly catalogue: Catalogue;
  private lastId: number;

  constructor(catalogue: Catalogue, lastId: number) {
    this.catalogue = catalogue;
    this.lastId = lastId;
  }

  items(): Item[] {
    return this.lines.flatMap((line) => this.catalogue.byId(line.productId) ?? []);
  }

  /** Returns false, and adds nothing, if there isn't enough in stock. */
  add(item: Item, quantity: number): boolean {
    const line = this.lines.find((each) => each.productId === item.id && !each.freeBottleId);
    if ((line?.quantity ?? 0) + quantity > item.stockLevel) return false;
    if (line) line.quantity += quantity;
    else this.put(item, quantity);
    return true;
  }

  /** Adds a line without checking the stock. */
  put(item: Item, quantity: number, freeBottleId?: number): void {
    this.lastId += 1;
    this.lines.push({ id: this.lastId, productId: item.id, quantity, freeBottleId });
  }

  remove(lineId: number, quantity: number): boolean {
    const line = this.lines.find(({ id }) => id === lineId);
    if (!line) return false;
    line.quantity -= quantity;
    this.keep((each) => each.quantity > 0);
    return true;
  }

  acknowledge(lineId: number): boolean {
    const before = this.expired.length;
    this.expired = this.expired.filter(({ id }) => id !== lineId);
    return this.expired.length < before;
  }

  /** Moves sold-out lines to `expired`. */
  refresh(): void {
    const isSoldOut = (line: BasketLine) =>
      (this.catalogue.byId(line.productId)?.stockLevel ?? 0) < 1;
    this.expired.push(
      ...this.lines.filter(isSoldOut).map((line) => ({ ...line, reason: 'Sold out' })),
    );
    this.keep((line) => !isSoldOut(line));
  }

  /**
   * Saves all lines for later except for vouchers, tickets and pre-orders, which can be ordered without a full case of
   * bottles. The saved lines return to the basket when it is empty.
   */
  saveForLater(): void {
    const staysInBasket = (line: BasketLine) => {
      const item = this.catalogue.byId(line.productId);
      return item !== undefined && needsNoCase(item);
    };
    this.savedForLater.push(...this.lines.filter((line) => !staysInBasket(line)));
    this.keep(staysInBasket);
  }

  /** Call after an order. Removes all lines. Lines that were saved for later then return to the basket. */
  empty(): void {
    this.keep(() => false);
  }

  private keep(isKept: (line: BasketLine) => boolean): void {
    this.lines = this.lines.filter(isKept);
    if (this.lines.length > 0) return;
    this.lines = this.savedForLater;
    this.savedForLater = [];
  }
}

/** True for items that aren't packed with the bottles: vouchers and tickets are sent by email, and pre-orders later. */
export function needsNoCase(item: Item): boolean {
  return item.productType === 'case' ? item.preOrder === true : item.electronic === true;
}
