import { urlLauncher } from '../../platform/url_launcher';
import { reportError } from '../../shared/error_reporter';
import { appPages } from '../../shared/navigation/app_pages';
import { tappingTime } from '../../shared/tapping_time';

let latest: { readonly address: string; readonly openedAt: number } | undefined;

/**
 * Calls a number or begins a mail, by an address with "tel:" or "mailto:". A device that can do neither shows whom
 * to reach.
 */
export async function openContact(address: string): Promise<void> {
  const now = Date.now();
  // Two taps would begin two mails, or say twice that there is no way to write one.
  if (latest?.address === address && now - latest.openedAt < tappingTime) return;
  latest = { address, openedAt: now };
  try {
    if (!(await urlLauncher.open(address))) await appPages().showLinkError(address);
  } catch (error) {
    reportError(error);
  }
}
