import { preferences } from '../platform/preferences';

const key = 'showOnboarding';

/**
 * Whether the tour of the app is still to be shown on this device. One that can keep nothing could not keep the end of
 * a tour either, and would show it at every start.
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
