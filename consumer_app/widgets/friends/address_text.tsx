import { AppText } from '../ui_library/text/app_text';
import type { ComponentProps } from 'react';
import { withBreaks } from '../ui_library/text/address_breaks';

/** A link or a mail address. It keeps its size: unlike a word, it may break wherever its line ends. */
export const AddressText = ({
  address,
  ...rest
}: Omit<ComponentProps<typeof AppText>, 'children'> & { address: string }) => (
  // Only the words of a plain text are kept whole.
  <AppText {...rest}>{[withBreaks(address)]}</AppText>
);
