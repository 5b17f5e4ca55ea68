import { Refusal, refused } from '../server/backend_response.ts';
import type { Item } from './seed/item.ts';
import { seedItems } from './seed/items.ts';
import { type Producer, seedProducers } from './seed/makers/all_makers.ts';
import { htmlList } from './seed/words.ts';

/**
 * The shop's items and their makers. Copies the items, so that a sale in one test doesn't reduce the stock in others.
 */
export class Catalogue {
  readonly items: Item[] = structuredClone(seedItems);
  private readonly itemsByUrl = new Map(this.items.map((item) => [item.urlString, item]));
  private readonly itemsById = new Map(this.items.map((item) => [item.id, item]));
  private readonly makersByUrl = new Map(seedProducers.map((maker) => [maker.urlString, maker]));

  byUrl(urlString: string): Item | undefined {
    return this.itemsByUrl.get(urlString);
  }

  /** Refuses the request if there is no such item. */
  itemAt(urlString: string): Item {
    const item = this.byUrl(urlString);
    if (!item) throw new Refusal(refused(404, 'There is no such product.'));
    return item;
  }

  byId(id: number): Item | undefined {
    return this.itemsById.get(id);
  }

  /** Returns `count` wines that have a picture. If the shop has fewer, adds copies to the catalogue. */
  manyWines(count: number): Item[] {
    const wines = this.items.filter((item) => item.productType === 'wine' && !item.hasNoPicture);
    for (let index = 0; wines.length < count; index++) {
      const original = wines[index]!;
      const { id, urlString } = original;
      const copy = { ...original, id: id + 100_000, urlString: `${urlString}-again` };
      // Skip copies that an earlier call has added.
      if (this.itemsByUrl.has(copy.urlString)) continue;
      for (const list of [wines, this.items]) list.push(copy);
      this.itemsByUrl.set(copy.urlString, copy);
      this.itemsById.set(copy.id, copy);
    }
    return wines.slice(0, count);
  }

  makerAt(urlString: string): Producer | undefined {
    return this.makersByUrl.get(urlString);
  }

  /** Returns the editors' texts about an item or a winemaker. */
  textsOf(urlString: string): Record<string, string> {
    const maker = this.makerAt(urlString);
    if (maker) return { quotePanel: htmlList([maker.land, maker.cellar]) };
    return this.byUrl(urlString)?.texts ?? {};
  }
}
