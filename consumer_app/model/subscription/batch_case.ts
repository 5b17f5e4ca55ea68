import { FormatService } from '../../services/format_service';
import { int, jsonModel, list, num, record, text } from '../../shared/json_model';
import type { Format } from '../../shared/number_format';
import { BatchCaseLine } from './batch_case_line';

/** The wines in the next case of a subscription, with their price. */
export class BatchCase extends jsonModel({
  id: int,
  statusCode: text,
  price: num,
  batchCaseLines: list(record(() => BatchCaseLine)),
}) {
  getFormattedPrice(format: Format<number>): string | undefined {
    return this.price === undefined ? undefined : format.format(this.price);
  }

  get formattedPrice(): string | undefined {
    return this.getFormattedPrice(FormatService.instance().currencyFormatter);
  }
}
