import { jsonModel, list, record, text } from '../../shared/json_model';

export class SortOrder extends jsonModel({ value: text, friendlyName: text }) {
  /** The name of its group, under which the choice is sent. */
  sortName?: string;

  static of(sortName: string, value: string): SortOrder {
    return Object.assign(new SortOrder({ value }), { sortName });
  }
}

const none: SortOrder[] = [];

/** The orders in which one kind of result can stand. */
export class SortResponse extends jsonModel({ name: text, values: list(record(() => SortOrder)) }) {
  /** They keep the name of the group, since a later result may offer another one, or none. */
  get orders(): SortOrder[] {
    const { values = none } = this;
    for (const order of values) order.sortName ??= this.name;
    return values;
  }
}
