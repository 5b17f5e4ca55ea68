import type { TextStyle } from 'react-native';
import { fonts } from '../../../app_theme_data';

export interface TextBounds {
  /** The text size that the customer has set on the device. 2 is twice the designed size. */
  readonly textScale: number;
  /** The available width, into which each word must fit. */
  readonly width: number;
}

const bodySize = 16;
const minSize = 12;

/** The estimated width of an average letter, as a share of the font size. */
const letterWidth = (fontFamily = '') => (fontFamily.startsWith(fonts.montserrat) ? 0.74 : 0.58);

/** Returns the length of a word in average letters. Capitals are wider. */
const lengthOf = (word: string) =>
  word === word.toLowerCase() || word !== word.toUpperCase() ? word.length : word.length * 1.2;

const longestWordLength = (text: string) => Math.max(...text.split(/[\s\u200b-]+/).map(lengthOf));

/**
 * Returns the `fontSize` to set, which the device multiplies by the customer's text size. Headings grow by as many
 * points as body text, so that they don't fill the screen. If a word is wider than its line, the text shrinks, because
 * devices would otherwise break the word at any letter.
 */
export function textSize(
  { fontFamily, fontSize = bodySize }: TextStyle,
  text: string,
  { textScale, width }: TextBounds,
): number {
  const growth = Math.min(fontSize, bodySize) * (textScale - 1);
  const scaledSize = textScale > 1 ? fontSize + growth : fontSize * textScale;
  const maxFittingSize = width / (longestWordLength(text) * letterWidth(fontFamily));
  return Math.min(scaledSize, Math.max(minSize, maxFittingSize)) / textScale;
}
