import type { Orientation, Screen } from './screen';

interface ScreenFake extends Screen {
  width: number;
  height: number;
  /** All sets of orientations that were requested, in order. */
  requestedOrientations: (readonly Orientation[])[];
  reset(): void;
}

const phone = { width: 412, height: 915 };

export const screen: ScreenFake = {
  ...phone,
  requestedOrientations: [],
  size: () => ({ width: screen.width, height: screen.height }),
  async setOrientations(orientations) {
    screen.requestedOrientations.push(orientations);
  },
  allowAllOrientations: () => () => {},
  reset() {
    Object.assign(screen, phone);
    screen.requestedOrientations = [];
  },
};
