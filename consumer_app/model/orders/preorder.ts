import { FormatService } from '../../services/format_service';
import { date, int, jsonModel, text } from '../../shared/json_model';
import { formatDecimal } from '../../shared/number_format';
import { shortDate } from './short_date';

/** A product that the customer has ordered before it is available. */
export class Preorder extends jsonModel({
  id: int,
  quantity: int,
  productName: text,
  productUrl: text,
  expectedDate: date,
  latestExpectedDate: date,
}) {
  get formattedProductName(): string {
    return FormatService.instance().formatHtml(this.productName);
  }

  get formattedQuantity(): string {
    return this.quantity === undefined ? '' : formatDecimal(this.quantity);
  }

  get formattedExpectedDateAbbreviated(): string {
    return shortDate(this.expectedDate);
  }

  get formattedLatestExpectedDateAbbreviated(): string {
    return shortDate(this.latestExpectedDate);
  }
}
