import { preferences } from '../platform/preferences';

const key = 'showOnboarding';

/**
 * Whether the tour of the app is still to be shown on this device. One that cannot tell could not keep the end of a
 * tour either, and would show it at every start.
 */
export const isTourDue = (): Promise<boolean> =>
  preferences.readFlag(key).then(
    (isDue = true) => isDue,
    () => false,
  );

export const markTourSeen = (): Promise<void> => preferences.writeFlag(key, false);
