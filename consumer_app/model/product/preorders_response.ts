import { jsonModel, record, sparseList, text } from '../../shared/json_model';
import { definedItems } from '../../shared/defined_items';
import { Case } from './case';

/** The cases that can be ordered before they are available. */
export class PreordersResponse extends jsonModel({
  preorders: sparseList(record(() => Case)),
  /** The price of every case in `preorders`, as text. All have the same price. */
  preorderPrice: text,
}) {
  get pricedCases(): Case[] {
    const cases = definedItems(this.preorders);
    const price = Number(this.preorderPrice?.trim() || NaN);
    if (Number.isFinite(price)) for (const each of cases) each.preOrderPrice = price;
    return cases;
  }
}
