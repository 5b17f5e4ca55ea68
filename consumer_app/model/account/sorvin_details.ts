import { FormatService } from '../../services/format_service';
import { int, jsonModel, num } from '../../shared/json_model';

/** The days of the month that the back end accepts as a new payment day: those that exist in every month. */
const daysOfEachMonth = Array.from({ length: 28 }, (_, index) => index + 1);

/** Formats an amount, with decimals only if it includes pence. */
export function savingsText(amount: number): string {
  const { currencyFormatter, noDecimalCurrencyFormatter } = FormatService.instance();
  return (Number.isInteger(amount) ? noDecimalCurrencyFormatter : currencyFormatter).format(amount);
}

/** A member's monthly payment into their account, to spend on wine later. The shop calls members Sorvins. */
export class SorvinDetails extends jsonModel({ paymentAmount: num, collectionDay: int }) {
  /** The details of customers who are not members. */
  static readonly none = new SorvinDetails();

  get formattedPaymentAmount(): string {
    return this.paymentAmount === undefined ? '' : savingsText(this.paymentAmount);
  }

  get formattedCollectionDay(): string {
    return FormatService.instance().appendDaySuffix(this.day);
  }

  /** The day of the month on which the payment is collected. */
  get day(): number {
    return this.collectionDay ?? 1;
  }

  /** Returns the offered amounts, and the current one even if the shop no longer offers it. */
  amountsToChoose(offered: readonly number[]): readonly number[] {
    const { paymentAmount } = this;
    const isOffered = paymentAmount === undefined || offered.includes(paymentAmount);
    return isOffered ? offered : [paymentAmount, ...offered];
  }

  get daysToChoose(): readonly number[] {
    return daysOfEachMonth.includes(this.day) ? daysOfEachMonth : [...daysOfEachMonth, this.day];
  }

  /** Returns only the values that differ from the current payment, or `undefined` if none do. */
  changesIn({ collectionDay = this.day, paymentAmount = this.paymentAmount }: PaymentChange) {
    const change: PaymentChange = {
      ...(collectionDay !== this.day && { collectionDay }),
      ...(paymentAmount !== this.paymentAmount && { paymentAmount }),
    };
    return Object.keys(change).length > 0 ? change : undefined;
  }

  withChange(change: PaymentChange): SorvinDetails {
    return Object.assign(new SorvinDetails(), this, change);
  }
}

/** A change of the monthly payment. Values that are left out stay unchanged. */
export interface PaymentChange {
  readonly paymentAmount?: number;
  readonly collectionDay?: number;
}
