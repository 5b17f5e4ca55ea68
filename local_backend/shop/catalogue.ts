import { Refusal, refused } from '../server/reply.ts';
import type { Item } from './seed/item.ts';
import { seedItems } from './seed/items.ts';
import { type Producer, seedProducers } from './seed/makers/all_makers.ts';
import { listOf } from './seed/words.ts';

/** All that the shop sells, and everybody who makes it. */
export class Catalogue {
  readonly items: Item[] = structuredClone(seedItems);
  private readonly itemsByUrl = new Map(this.items.map((item) => [item.urlString, item]));
  private readonly itemsById = new Map(this.items.map((item) => [item.id, item]));
  private readonly makersByUrl = new Map(seedProducers.map((maker) => [maker.urlString, maker]));

  byUrl(urlString: string): Item | undefined {
    return this.itemsByUrl.get(urlString);
  }

  /** Ends the call when there is none. */
  itemAt(urlString: string): Item {
    const item = this.byUrl(urlString);
    if (!item) throw new Refusal(refused(404, 'There is no such product.'));
    return item;
  }

  byId(id: number): Item | undefined {
    return this.itemsById.get(id);
  }

  /** Where the shop has fewer, copies with addresses of their own join its range. */
  manyWines(count: number): Item[] {
    const wines = this.items.filter((item) => item.productType === 'wine' && !item.hasNoPicture);
    for (let index = 0; wines.length < count; index++) {
      const original = wines[index]!;
      const { id, urlString } = original;
      const copy = { ...original, id: id + 100_000, urlString: `${urlString}-again` };
      for (const range of [wines, this.items]) range.push(copy);
      this.itemsByUrl.set(copy.urlString, copy);
      this.itemsById.set(copy.id, copy);
    }
    return wines.slice(0, count);
  }

  makerAt(urlString: string): Producer | undefined {
    return this.makersByUrl.get(urlString);
  }

  /** The editors' texts on an item or a maker. */
  textsOf(urlString: string): Record<string, string> {
    const maker = this.makerAt(urlString);
    if (maker) return { quotePanel: listOf([maker.land, maker.cellar]) };
    return this.byUrl(urlString)?.texts ?? {};
  }
}
