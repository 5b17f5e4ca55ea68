import { FormatService } from '../../services/format_service';

/**
 * Stands in for a price or total that the reply lacks. Whatever is worked out with it is not known either. A
 * discount, balance or delivery price that is missing is zero.
 */
export const unknown = NaN;

/** Nothing for an amount that is not known: zero would be a price. */
export const moneyText = (amount = unknown): string | undefined =>
  Number.isNaN(amount) ? undefined : FormatService.instance().currencyFormatter.format(amount);
