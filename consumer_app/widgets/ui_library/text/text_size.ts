import type { TextStyle } from 'react-native';
import { fonts } from '../../../app_theme_data';

export interface TextBounds {
  /** How much larger than designed the customer reads text. */
  readonly textScale: number;
  /** How wide a word may be. */
  readonly width: number;
}

const bodySize = 16;
const smallest = 12;

/** How wide the letters of a long word are, as a share of the font's size. */
const letterWidth = (fontFamily = '') => (fontFamily.startsWith(fonts.montserrat) ? 0.74 : 0.58);

/** Capitals are wider. */
const lengthOf = (word: string) =>
  word === word.toLowerCase() || word !== word.toUpperCase() ? word.length : word.length * 1.2;

const longestWord = (text: string) => Math.max(...text.split(/[\s\u200b-]+/).map(lengthOf));

/**
 * The font size to ask for, which the device then multiplies by the customer's text size. Headings grow by as
 * many points as body text does: twice as large, they would fill the screen. A word that would not fit into
 * its line makes its text smaller, since devices break it anywhere.
 */
export function textSize(
  { fontFamily, fontSize = bodySize }: TextStyle,
  text: string,
  { textScale, width }: TextBounds,
): number {
  const growth = Math.min(fontSize, bodySize) * (textScale - 1);
  const drawn = textScale > 1 ? fontSize + growth : fontSize * textScale;
  const widest = width / (longestWord(text) * letterWidth(fontFamily));
  return Math.min(drawn, Math.max(smallest, widest)) / textScale;
}
