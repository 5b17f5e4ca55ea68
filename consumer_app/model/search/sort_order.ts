import { jsonModel, list, record, text } from '../../shared/json_model';

export class SortOrder extends jsonModel({ value: text, friendlyName: text }) {
  /** The name of the search parameter that contains `value`, such as "sortWines". */
  sortName?: string;

  static of(sortName: string, value: string): SortOrder {
    return Object.assign(new SortOrder({ value }), { sortName });
  }
}

const noOrders: SortOrder[] = [];

/** The sort orders for one type of result. */
export class SortResponse extends jsonModel({ name: text, values: list(record(() => SortOrder)) }) {
  /** Returns the sort orders. Also sets the `sortName` of each, since a search needs it to send the selected order. */
  get orders(): SortOrder[] {
    const { values = noOrders } = this;
    for (const order of values) order.sortName ??= this.name;
    return values;
  }
}
