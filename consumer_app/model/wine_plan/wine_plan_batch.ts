import { FormatService } from '../../services/format_service';
import { date, int, jsonModel, text } from '../../shared/json_model';

export class WinePlanBatch extends jsonModel({
  id: int,
  name: text,
  batchDate: date,
  cutOffDate: date,
}) {
  get formattedBatchDate(): string | undefined {
    return this.batchDate && FormatService.instance().longDate.format(this.batchDate);
  }
}
