import { HeapService } from '../heap_service';
import { loggedAddress } from './logged_address';

/** Tells analytics which request has found the session ended, and what comes of that. */
export function trackSessionEnd(
  name: 'request_reauth' | 'unauth_logout',
  address: string | undefined,
  logRequestParams: boolean | undefined,
): void {
  if (address === undefined) return;
  const requestUrl = loggedAddress(address, logRequestParams);
  HeapService.instance().track(name, { properties: () => ({ requestUrl }) });
}
