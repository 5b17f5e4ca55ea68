import { FormatService } from '../../services/format_service';
import { date, int, jsonModel, record, text } from '../../shared/json_model';

export enum WinePlanStatus {
  pendingFulfilment = 'WinePlanStatus.pendingFulfilment',
  active = 'WinePlanStatus.active',
  disabled = 'WinePlanStatus.disabled',
  other = 'WinePlanStatus.other',
}

const { pendingFulfilment, active, disabled, other } = WinePlanStatus;

const statuses = new Map([
  ['p', pendingFulfilment],
  ['a', active],
  ...['c', 'f', 'x', 'l'].map((code) => [code, disabled] as const),
]);

class WinePlanBatchAssortmentId extends jsonModel({ id: int }) {}

/** The assortment from which the current cases of wine plans are assembled. */
export class WinePlanBatchAssortment extends jsonModel({
  assortment: record(() => WinePlanBatchAssortmentId),
  statusCode: text,
  statusCodeDescription: text,
  caseCutOffDate: date,
  id: int,
}) {
  get winePlanStatus(): WinePlanStatus {
    return statuses.get(this.statusCode?.toLowerCase() ?? '') ?? other;
  }

  get formattedCaseCutOffDate(): string | undefined {
    return this.caseCutOffDate && FormatService.instance().longDate.format(this.caseCutOffDate);
  }
}
