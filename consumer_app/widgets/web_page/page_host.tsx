import { titleGrey } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds } from '../ui_library/text/text_bounds';

/** What the buttons of the bar take, and its margins. */
const besideHost = 190;

/**
 * Names in the bar whose page it is. A host is never cut off: its beginning could be that of the retailer's, and so
 * could its end.
 */
export const PageHost = ({ host }: { host: string }) => (
  <NarrowTextBounds margins={besideHost}>
    <AppText isTitle style={{ fontSize: 14, color: titleGrey, textAlign: 'center' }}>
      {host}
    </AppText>
  </NarrowTextBounds>
);
