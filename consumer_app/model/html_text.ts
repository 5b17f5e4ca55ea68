import { FormatService } from '../services/format_service';
import { removeBidiControls } from '../shared/bidi_text';

/** Converts a text of the shop for display: removes all HTML tags except links, and uses straight apostrophes. */
export const shopHtmlToText = (serverText: string | undefined): string =>
  FormatService.instance().formatHtml(serverText, { replaceApostrophes: true });

/** Converts a customer's stored text for display. Any markup that the customer has typed is shown as text. */
export const customerHtmlToText = (storedText = ''): string =>
  FormatService.instance().formatWritten(storedText).trim();

/** Escapes a customer's text as HTML, the format in which the back end stores texts. */
export const customerTextToHtml = (written: string): string =>
  written.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

const normalise = (text: string): string =>
  removeBidiControls(text).replaceAll('’', "'").replace(/\s+/g, ' ').trim();

/**
 * True if the stored text is the one that the customer wrote. Ignores differences in apostrophes and line breaks, which
 * the back end converts.
 */
export const isSameText = (stored: string | undefined, written: string | undefined): boolean =>
  normalise(customerHtmlToText(stored)) === normalise(written ?? '');
