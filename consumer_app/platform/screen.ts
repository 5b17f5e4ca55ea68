import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Dimensions } from 'react-native';

export type Orientation = 'portraitUp' | 'portraitDown' | 'landscapeLeft' | 'landscapeRight';

export interface Screen {
  size(): { width: number; height: number };
  /** Devices that refuse keep the orientations they had. */
  setOrientations(orientations: readonly Orientation[]): Promise<void>;
}

const locks: Partial<Record<string, OrientationLock>> = {
  portraitUp: OrientationLock.PORTRAIT_UP,
  portraitDown: OrientationLock.PORTRAIT_DOWN,
  landscapeLeft: OrientationLock.LANDSCAPE_LEFT,
  landscapeRight: OrientationLock.LANDSCAPE_RIGHT,
  'portraitDown portraitUp': OrientationLock.PORTRAIT,
  'landscapeLeft landscapeRight': OrientationLock.LANDSCAPE,
  'landscapeLeft landscapeRight portraitUp': OrientationLock.DEFAULT,
};

function lock(orientations: readonly Orientation[]): Promise<void> {
  return lockAsync(locks[[...orientations].sort().join(' ')] ?? OrientationLock.ALL);
}

export const screen: Screen = {
  size() {
    const { width, height } = Dimensions.get('window');
    return { width, height };
  },
  async setOrientations(orientations) {
    try {
      await lock(orientations);
    } catch {
      // Phones with a notch refuse every set that holds the upside-down one.
      const upright = orientations.filter((orientation) => orientation !== 'portraitDown');
      if (upright.length > 0) await lock(upright).catch(() => undefined);
    }
  },
};
