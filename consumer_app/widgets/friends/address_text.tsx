import { AppText } from '../ui_library/text/app_text';
import type { ComponentProps } from 'react';

/** No width, but a place where a line can end. */
const softBreak = '\u200b';

/**
 * A link or a mail address. It keeps its size: unlike a word, it may break wherever its line ends, and better before
 * an "@" or a slash than within a name.
 */
export const AddressText = ({
  address,
  ...rest
}: Omit<ComponentProps<typeof AppText>, 'children'> & { address: string }) => (
  // Only the words of a plain text are kept whole.
  <AppText {...rest}>{[address.replace(/\b[@/]/g, `${softBreak}$&`)]}</AppText>
);
