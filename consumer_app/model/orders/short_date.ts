import { FormatService } from '../../services/format_service';

/** Formats a date like "5 Mar 2024". Returns an empty text if the date is unknown. */
export const shortDate = (date: Date | undefined): string =>
  date ? FormatService.instance().abbreviatedDate.format(date) : '';
