import { FormatService } from '../../services/format_service';

/** An absent amount counts as nothing to pay. */
export const moneyText = (amount = 0): string =>
  FormatService.instance().currencyFormatter.format(amount);
