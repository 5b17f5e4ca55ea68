import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Dimensions } from 'react-native';

export type Orientation = 'portraitUp' | 'portraitDown' | 'landscapeLeft' | 'landscapeRight';

export interface Screen {
  size(): { width: number; height: number };
  /** Allows only these orientations. Devices that don't support `portraitDown` ignore it. */
  setOrientations(orientations: readonly Orientation[]): Promise<void>;
  /** Allows all orientations, such as for a film in full screen, until the returned function is called. */
  allowAllOrientations(): () => void;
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

async function lockIfSupported(orientations: readonly Orientation[]): Promise<void> {
  try {
    await lock(orientations);
  } catch {
    // iPhones with a notch refuse every set that contains `portraitDown`. Try again without it.
    const upright = orientations.filter((orientation) => orientation !== 'portraitDown');
    if (upright.length > 0) await lock(upright).catch(() => undefined);
  }
}

const allOrientations = ['portraitUp', 'portraitDown', 'landscapeLeft', 'landscapeRight'] as const;
let appOrientations: readonly Orientation[] = allOrientations;

export const screen: Screen = {
  size() {
    const { width, height } = Dimensions.get('window');
    return { width, height };
  },
  setOrientations(orientations) {
    appOrientations = orientations;
    return lockIfSupported(orientations);
  },
  allowAllOrientations() {
    void lockIfSupported(allOrientations);
    return () => void lockIfSupported(appOrientations);
  },
};
