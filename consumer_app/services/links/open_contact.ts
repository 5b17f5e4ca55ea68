import { urlLauncher } from '../../platform/url_launcher';
import { reportError } from '../../shared/error_reporter';
import { appPages } from '../../shared/navigation/app_pages';
import { createDoubleTapFilter } from '../../shared/double_taps';

const isFirstTap = createDoubleTapFilter();

/**
 * Opens a "tel:" or "mailto:" link in another app. If no app can open it, shows the phone number or the email address.
 */
export async function openContact(url: string): Promise<void> {
  // A double tap would open two emails, or show two errors.
  if (!isFirstTap()) return;
  try {
    if (!(await urlLauncher.open(url))) await appPages().showLinkError(url);
  } catch (error) {
    reportError(error);
  }
}
