import { FormatService } from '../../services/format_service';

/**
 * The value of a price or total that is missing from a response. A sum that includes this value is unknown, too.
 * Missing discounts, balances and delivery prices count as zero instead.
 */
export const unknownAmount = NaN;

/** Formats an amount. Returns `undefined` if the amount is unknown: "£0.00" would look like a real price. */
export const moneyText = (amount = unknownAmount): string | undefined =>
  Number.isNaN(amount) ? undefined : FormatService.instance().currencyFormatter.format(amount);
