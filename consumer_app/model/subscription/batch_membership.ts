import { FormatService } from '../../services/format_service';
import { date, int, jsonModel, record, sparseList, text } from '../../shared/json_model';
import { definedItems } from '../../shared/defined_items';
import type { Choice } from '../choice';
import { BatchRun } from './batch_run';

/**
 * The date, address and card of a subscription's next case. The case is part of a batch run, in which the shop
 * assembles the next cases of many customers.
 */
export class BatchMembership extends jsonModel({
  batchRun: record(() => BatchRun),
  /**
   * The date to which the customer has postponed the case, in milliseconds since 1970. `postponeDates` are the dates to
   * choose from.
   */
  postponeDate: int,
  postponeDates: sparseList(int),
  deliveryDateStart: date,
  /** "S" for a skipped case, "P" for a postponed one. */
  statusCode: text,
  shippingAddressId: int,
  billingAddressId: int,
  creditCardId: int,
}) {
  static postponeDateMenuItems(dates: readonly (number | undefined)[]): Choice<number>[] {
    const { longDate } = FormatService.instance();
    return definedItems(dates).map((value) => ({ value, text: longDate.format(new Date(value)) }));
  }

  get convertedPostponeDate(): Date | undefined {
    return this.postponeDate === undefined ? undefined : new Date(this.postponeDate);
  }
}
