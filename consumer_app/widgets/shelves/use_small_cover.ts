import { useTextBounds } from '../ui_library/text/text_bounds';

const defaultSize = { width: 126, height: 76 };
/**
 * The size of the picture if the customer uses large text. In a narrower item, names with long words would shrink, and
 * the text sizes on the shelf would differ.
 */
const largeTextSize = { width: 210, height: 126 };

/** Returns the size of each product's picture on a `SmallProductShelf`. Each item is as wide as its picture. */
export const useSmallCover = () => (useTextBounds().textScale > 1.4 ? largeTextSize : defaultSize);
