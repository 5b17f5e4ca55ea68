import { FormatService } from '../../services/format_service';

/** Such as "5 Mar 2024"; empty for a day that nobody knows yet. */
export const shortDate = (date: Date | undefined): string =>
  date ? FormatService.instance().abbreviatedDate.format(date) : '';
