import { FormatService } from '../../services/format_service';

/**
 * Use this for a price or total that is missing from a response: sums that include it are then unknown, too. For
 * missing discounts, balances and delivery prices, use 0.
 */
export const unknownAmount = NaN;

/** Formats an amount. Returns `undefined` if the amount is unknown: "£0.00" would look like a real price. */
export const moneyText = (amount = unknownAmount): string | undefined =>
  Number.isNaN(amount) ? undefined : FormatService.instance().currencyFormatter.format(amount);
