import { AppText } from '../ui_library/text/app_text';
import type { ComponentProps } from 'react';
import { withBreaks } from '../ui_library/text/address_breaks';

/**
 * A URL or an email address. If too long for one line, it continues on the next line instead of getting a smaller font.
 */
export const UrlOrEmailText = ({
  address,
  ...rest
}: Omit<ComponentProps<typeof AppText>, 'children'> & { address: string }) => (
  // Passed as an array, because `AppText` reduces the font size of plain strings until their longest word fits.
  <AppText {...rest}>{[withBreaks(address)]}</AppText>
);
