import type { Catalogue } from './catalogue.ts';
import type { Item } from './seed/item.ts';

export interface BasketLine {
  id: number;
  productId: number;
  quantity: number;
  /** The offer that this line is the free bottle of. */
  freeBottleId?: number;
}

export interface ExpiredLine extends BasketLine {
  reason: string;
}

/** A customer's basket. Only the lines are kept; every figure is worked out from them. */
export class Basket {
  lines: BasketLine[] = [];
  /** Taken out by the shop, until the customer has read about it. */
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

  /** Whether there is enough of it. */
  add(item: Item, quantity: number): boolean {
    const line = this.lines.find((each) => each.productId === item.id && !each.freeBottleId);
    if ((line?.quantity ?? 0) + quantity > item.stockLevel) return false;
    if (line) line.quantity += quantity;
    else this.put(item, quantity);
    return true;
  }

  /** Adds a line whatever the stock is. */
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

  /** Takes out what has sold out since it was added. */
  refresh(): void {
    const isGone = (line: BasketLine) => (this.catalogue.byId(line.productId)?.stockLevel ?? 0) < 1;
    this.expired.push(
      ...this.lines.filter(isGone).map((line) => ({ ...line, reason: 'Sold out' })),
    );
    this.keep((line) => !isGone(line));
  }

  /** Leaves only what needs no case of its own. The rest comes back when that is gone. */
  saveForLater(): void {
    const isElectronic = (line: BasketLine) => {
      const item = this.catalogue.byId(line.productId);
      return item !== undefined && needsNoCase(item);
    };
    this.savedForLater.push(...this.lines.filter((line) => !isElectronic(line)));
    this.keep(isElectronic);
  }

  /** All of it has been bought. */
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

/** Vouchers and tickets come by e-mail, and a pre-order travels when it is ready. */
export function needsNoCase(item: Item): boolean {
  return item.productType === 'case' ? item.preOrder === true : item.electronic === true;
}
