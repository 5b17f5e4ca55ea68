import { FormatService } from '../../services/format_service';

/**
 * Stands in for an amount that the reply lacks. Whatever is worked out with it is not known either,
 * so that no total is ever shown with a part missing.
 */
export const unknown = NaN;

/** Nothing for an amount that is not known: zero would be a price. */
export const moneyText = (amount = unknown): string | undefined =>
  Number.isNaN(amount) ? undefined : FormatService.instance().currencyFormatter.format(amount);
