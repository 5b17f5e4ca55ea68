import { FormatService } from '../services/format_service';

/** A text of the back end as customers read it: without markup, and with plain apostrophes. */
export const readableText = (serverText: string | undefined): string =>
  FormatService.instance().formatHtml(serverText, { replaceApostrophes: true });
