import { AppText } from '../ui_library/text/app_text';
import type { ComponentProps } from 'react';
import { withBreaks } from '../ui_library/text/address_breaks';

/** A URL or an email address. Long ones break anywhere at the end of a line, instead of shrinking the text. */
export const UrlOrEmailText = ({
  address,
  ...rest
}: Omit<ComponentProps<typeof AppText>, 'children'> & { address: string }) => (
  // Passed as an array, because `AppText` shrinks plain strings until their longest word fits.
  <AppText {...rest}>{[withBreaks(address)]}</AppText>
);
