import type { PictureAlignment, PictureFit } from '../../platform/network_picture';
import { shopHtmlToText } from '../html_text';

/**
 * Parses a setting of a promotion, which editors enter as text. `undefined` means that the setting has no valid value.
 */
export type PromoReader<T> = (text: string) => T | undefined;

/**
 * 'fit-height' scales the picture to the height of its box, 'fit-width' to the width. In the other dimension, the
 * picture is cropped or leaves a gap.
 */
export type BoxFit = PictureFit | 'fit-height' | 'fit-width';

export const plainText: PromoReader<string> = (text) => text;
export const htmlText: PromoReader<string> = (text) => shopHtmlToText(text);
export const isTrue: PromoReader<boolean> = (text) => text === 'true';

export const decimal: PromoReader<number> = (text) =>
  /^\s*[-+]?(\d+\.?\d*|\.\d+)(e[-+]?\d+)?\s*$/i.test(text) ? Number(text) : undefined;

/** Throws if the text is not a number. A promotion is then hidden, rather than shown in a wrong size. */
export const requiredDecimal: PromoReader<number> = (text) => {
  const value = decimal(text);
  if (value === undefined) throw new Error(`"${text}" is no number`);
  return value;
};

export const decimals: PromoReader<readonly number[]> = (text) =>
  text.split(',').flatMap((piece) => decimal(piece) ?? []);

/** As 0xAARRGGBB. */
export const colour: PromoReader<number> = (text) =>
  /^\s*(0x[\da-f]+|[-+]?\d+)\s*$/i.test(text) ? Number(text) >>> 0 : undefined;

/** Parses the weight of a font, from 0 (thinnest) to 8. */
export const fontWeightIndex: PromoReader<number> = (text) =>
  /^\s*[0-8]\s*$/.test(text) ? Number(text) : undefined;

const boxFits = new Map<string, BoxFit>([
  ['contain', 'contain'],
  ['scaleDown', 'scale-down'],
  ['none', 'none'],
  ['fitHeight', 'fit-height'],
  ['fitWidth', 'fit-width'],
  ['fill', 'fill'],
]);

export const boxFit = (text: string): BoxFit => boxFits.get(text) ?? 'cover';

const alignments = new Map<string, PictureAlignment>([
  ['centerLeft', 'left'],
  ['centerRight', 'right'],
  ['bottomLeft', 'bottom left'],
  ['bottomCenter', 'bottom'],
  ['bottomRight', 'bottom right'],
  ['topCenter', 'top'],
  ['topLeft', 'top left'],
  ['topRight', 'top right'],
]);

export const alignment = (text: string): PictureAlignment => alignments.get(text) ?? 'center';
