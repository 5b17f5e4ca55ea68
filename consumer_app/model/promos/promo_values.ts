import type { PictureAlignment, PictureFit } from '../../platform/network_picture';
import { readableText } from '../readable_text';

/** Editors write every value as a text. What cannot be read is absent, unless a reader says otherwise. */
export type PromoReader<T> = (text: string) => T | undefined;

/** The last two fill one side of the box exactly, whatever that does to the other side. */
export type BoxFit = PictureFit | 'fit-height' | 'fit-width';

export const plainText: PromoReader<string> = (text) => text;
export const htmlText: PromoReader<string> = (text) => readableText(text);
export const isTrue: PromoReader<boolean> = (text) => text === 'true';

export const decimal: PromoReader<number> = (text) =>
  /^\s*[-+]?(\d+\.?\d*|\.\d+)(e[-+]?\d+)?\s*$/i.test(text) ? Number(text) : undefined;

/** A size that cannot be read fails the whole promotion, rather than showing it in a wrong one. */
export const neededDecimal: PromoReader<number> = (text) => {
  const value = decimal(text);
  if (value === undefined) throw new Error(`"${text}" is no number`);
  return value;
};

export const decimals: PromoReader<readonly number[]> = (text) =>
  text.split(',').flatMap((piece) => decimal(piece) ?? []);

/** As 0xAARRGGBB. */
export const colour: PromoReader<number> = (text) =>
  /^\s*(0x[\da-f]+|[-+]?\d+)\s*$/i.test(text) ? Number(text) >>> 0 : undefined;

/** From 0, the thinnest, to 8. */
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
