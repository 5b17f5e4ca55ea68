import { FormatService } from '../../services/format_service';

/**
 * Replaces a price or total that is missing from a response. All sums that include it are unknown, too. Missing
 * discounts, balances and delivery prices count as zero instead.
 */
export const unknownAmount = NaN;

/** Formats an amount. Returns `undefined` if the amount is unknown, since "£0.00" would be a price. */
export const moneyText = (amount = unknownAmount): string | undefined =>
  Number.isNaN(amount) ? undefined : FormatService.instance().currencyFormatter.format(amount);
