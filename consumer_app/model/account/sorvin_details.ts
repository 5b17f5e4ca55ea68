import { FormatService } from '../../services/format_service';
import { int, jsonModel, num } from '../../shared/json_model';

/** Every month has these days. */
const daysOfEachMonth = Array.from({ length: 28 }, (_, index) => index + 1);

/** Most members save whole pounds, and the others read every penny. */
export function savingsText(amount: number): string {
  const { currencyFormatter, noDecimalCurrencyFormatter } = FormatService.instance();
  return (Number.isInteger(amount) ? noDecimalCurrencyFormatter : currencyFormatter).format(amount);
}

/** What a member saves each month, to spend on wine later. */
export class SorvinDetails extends jsonModel({ paymentAmount: num, collectionDay: int }) {
  /** For somebody who is no member. */
  static readonly none = new SorvinDetails();

  get formattedPaymentAmount(): string {
    return this.paymentAmount === undefined ? '' : savingsText(this.paymentAmount);
  }

  get formattedCollectionDay(): string {
    return FormatService.instance().appendDaySuffix(this.day);
  }

  /** On which the sum is collected. */
  get day(): number {
    return this.collectionDay ?? 1;
  }

  /** What is saved now is always among them, whatever the shop offers. */
  amountsToChoose(offered: readonly number[]): readonly number[] {
    const { paymentAmount } = this;
    const isOffered = paymentAmount === undefined || offered.includes(paymentAmount);
    return isOffered ? offered : [paymentAmount, ...offered];
  }

  get daysToChoose(): readonly number[] {
    return daysOfEachMonth.includes(this.day) ? daysOfEachMonth : [...daysOfEachMonth, this.day];
  }

  /** What is new in it. */
  changesIn({ collectionDay = this.day, paymentAmount = this.paymentAmount }: PaymentChange) {
    const change: PaymentChange = {
      ...(collectionDay !== this.day && { collectionDay }),
      ...(paymentAmount !== this.paymentAmount && { paymentAmount }),
    };
    return Object.keys(change).length > 0 ? change : undefined;
  }

  changedBy(change: PaymentChange): SorvinDetails {
    return Object.assign(new SorvinDetails(), this, change);
  }
}

/** What is left out stays as it is. */
export interface PaymentChange {
  readonly paymentAmount?: number;
  readonly collectionDay?: number;
}
