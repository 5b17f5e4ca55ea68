const closingSpeed = 700;

/**
 * `position` is 1 for a fully open sheet and 0 for a hidden one. `speed` is in points per second, positive downwards.
 */
export const closesOnRelease = (speed: number, position: number): boolean =>
  speed > closingSpeed || position < 0.5;
