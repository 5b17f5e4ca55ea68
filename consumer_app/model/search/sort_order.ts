import { jsonModel, list, record, text } from '../../shared/json_model';

export class SortOrder extends jsonModel({ value: text, friendlyName: text }) {
  /** The name of the `SortResponse` that contains this order, which is sent with the customer's choice. */
  sortName?: string;

  static of(sortName: string, value: string): SortOrder {
    return Object.assign(new SortOrder({ value }), { sortName });
  }
}

const none: SortOrder[] = [];

/** The sort orders for one type of result. */
export class SortResponse extends jsonModel({ name: text, values: list(record(() => SortOrder)) }) {
  /** Stores `name` in each order, since the next response may contain another group of orders, or none. */
  get orders(): SortOrder[] {
    const { values = none } = this;
    for (const order of values) order.sortName ??= this.name;
    return values;
  }
}
