import { useTextBounds } from '../ui_library/text/text_bounds';

const defaultSize = { width: 126, height: 76 };
/**
 * The size of the picture if the customer uses large text. Wide enough for long words, so that all names on a shelf
 * have the same text size.
 */
const largeTextSize = { width: 210, height: 126 };

/** Returns the size of the picture on a shelf with small products. Each item is as wide as its picture. */
export const useSmallCover = () => (useTextBounds().textScale > 1.4 ? largeTextSize : defaultSize);
