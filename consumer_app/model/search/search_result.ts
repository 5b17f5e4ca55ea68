import { int, jsonModel, list, record } from '../../shared/json_model';
import { Group } from '../groups/group';
import { Case } from '../product/case';
import { Maker } from '../product/maker';
import { Product } from '../product/product';
import { SearchType } from './search_type';

export type ResultItem = Product | Case | Maker | Group;

/**
 * The fields of `SearchResult` for each type of result. The app only shows one type: `cases` if there are any, else
 * the first in this list that has results.
 */
export const resultLists = [
  { type: SearchType.Wine, items: 'wines', total: 'totalWines' },
  { type: SearchType.Case, items: 'cases', total: 'totalCases' },
  { type: SearchType.Maker, items: 'makers', total: 'totalMakers' },
  { type: SearchType.Group, items: 'groups', total: 'totalGroups' },
  { type: SearchType.Other, items: 'otherProducts', total: 'totalOtherProducts' },
] as const;

/** The results of a search. Totals count all results, while lists only contain the pages loaded so far. */
export class SearchResult extends jsonModel({
  wines: list(record(() => Product)),
  totalWines: int,
  cases: list(record(() => Case)),
  totalCases: int,
  makers: list(record(() => Maker)),
  totalMakers: int,
  groups: list(record(() => Group)),
  totalGroups: int,
  otherProducts: list(record(() => Product)),
  totalOtherProducts: int,
}) {
  /**
   * True if the response contains a list for each type of result. `SearchService` treats all other responses as failed.
   */
  get isComplete(): boolean {
    return resultLists.every(({ items }) => this[items] !== undefined);
  }

  /** The type of result that is shown. `undefined` if nothing was found. */
  get type(): SearchType | undefined {
    return this.shownFields?.type;
  }

  get results(): readonly ResultItem[] {
    return (this.shownFields && this[this.shownFields.items]) ?? [];
  }

  get totalResults(): number | undefined {
    return this.shownFields ? this[this.shownFields.total] : 0;
  }

  clearResults(): void {
    for (const { items, total } of resultLists) {
      this[items] = [];
      this[total] = 0;
    }
  }

  get shownList() {
    return this.shownFields?.items;
  }

  private get shownFields() {
    return resultLists.find(({ items }) => this[items]?.length);
  }
}
