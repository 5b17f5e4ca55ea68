import { urlLauncher } from '../../platform/url_launcher';
import { reportError } from '../../shared/error_reporter';
import { appPages } from '../../shared/navigation/app_pages';
import { createDoubleTapFilter } from '../../shared/double_taps';

const isFirstTap = createDoubleTapFilter();

/**
 * Calls a number or begins a mail, by an address with "tel:" or "mailto:". A device that can do neither shows whom
 * to reach.
 */
export async function openContact(address: string): Promise<void> {
  // Two taps would begin two mails, or say twice that there is no way to write one.
  if (!isFirstTap()) return;
  try {
    if (!(await urlLauncher.open(address))) await appPages().showLinkError(address);
  } catch (error) {
    reportError(error);
  }
}
