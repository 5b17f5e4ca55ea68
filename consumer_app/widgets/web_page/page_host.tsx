import { titleGrey } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds } from '../ui_library/text/text_bounds';

/** The width of the bar's buttons and margins. The host must fit beside them. */
const besideHost = 190;

/**
 * Shows the host of the current web page in full. If it were cut off, an untrusted host could look like the shop's own.
 */
export const PageHost = ({ host }: { host: string }) => (
  <NarrowTextBounds margins={besideHost}>
    <AppText isTitle style={{ fontSize: 14, color: titleGrey, textAlign: 'center' }}>
      {host}
    </AppText>
  </NarrowTextBounds>
);
