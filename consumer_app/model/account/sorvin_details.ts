import { FormatService } from '../../services/format_service';
import { int, jsonModel, num } from '../../shared/json_model';

/** What a member saves each month, to spend on wine later. */
export class SorvinDetails extends jsonModel({ paymentAmount: num, collectionDay: int }) {
  get formattedPaymentAmount(): string {
    const { paymentAmount } = this;
    return paymentAmount === undefined
      ? ''
      : FormatService.instance().noDecimalCurrencyFormatter.format(paymentAmount);
  }

  get formattedCollectionDay(): string {
    return FormatService.instance().appendDaySuffix(this.collectionDay ?? 1);
  }
}
