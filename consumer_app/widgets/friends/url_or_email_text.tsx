import { AppText } from '../ui_library/text/app_text';
import type { ComponentProps } from 'react';
import { withBreaks } from '../ui_library/text/address_breaks';

/**
 * A URL, an email address or a phone number. If the text is too long for one line, it continues on the next one, in the
 * same font size.
 */
export const UrlOrEmailText = ({
  address,
  ...rest
}: Omit<ComponentProps<typeof AppText>, 'children'> & { address: string }) => (
  // Pass the text in an array, not as a string: `AppText` would reduce the font size of a string until its longest word
  // fits.
  <AppText {...rest}>{[withBreaks(address)]}</AppText>
);
