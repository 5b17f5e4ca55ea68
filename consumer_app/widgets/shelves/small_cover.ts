import { useTextBounds } from '../ui_library/text/text_bounds';

const usual = { width: 126, height: 76 };
/** Wide enough for a whole word of much larger text, so that the names beside each other look alike. */
const large = { width: 210, height: 126 };

/** The size of the picture in a row of small products, which is as wide as its item. */
export const useSmallCover = () => (useTextBounds().textScale > 1.4 ? large : usual);
