import { preferences } from '../platform/preferences';

const key = 'showOnboarding';

/**
 * True until the customer has finished or skipped the tour of the app on this device. False if the device can't store
 * anything: the tour would otherwise open at every launch.
 */
export async function isTourDue(): Promise<boolean> {
  try {
    const isDue = await preferences.readFlag(key);
    if (isDue === undefined) await preferences.writeFlag(key, true);
    return isDue ?? true;
  } catch {
    return false;
  }
}

export const markTourSeen = (): Promise<void> => preferences.writeFlag(key, false);
