const closingSpeed = 700;

/**
 * True if a released sheet closes. `position` is 1 for a fully open sheet and 0 for a hidden one. `speed` is in points
 * per second, positive downwards.
 */
export const closesOnRelease = (speed: number, position: number): boolean =>
  speed > closingSpeed || position < 0.5;
