import { FormatService } from '../services/format_service';
import { withoutDirectionMarks } from '../shared/direction_marks';

/** A text of the retailer as customers read it: without markup, and with plain apostrophes. */
export const readableText = (serverText: string | undefined): string =>
  FormatService.instance().formatHtml(serverText, { replaceApostrophes: true });

/** A text of a customer, in which markup is text like any other. */
export const writtenText = (storedText = ''): string =>
  FormatService.instance().formatWritten(storedText).trim();

/** What the back end makes of a text that a customer has written. */
export const storedText = (written: string): string =>
  written.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

const words = (text: string): string =>
  withoutDirectionMarks(text).replaceAll('’', "'").replace(/\s+/g, ' ').trim();

/** Whether the back end has what a customer wrote. It writes apostrophes and line breaks in its own way. */
export const isSameText = (stored: string | undefined, written: string | undefined): boolean =>
  words(writtenText(stored)) === words(written ?? '');
