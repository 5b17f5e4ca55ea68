/** The state of a sheet that is being dragged: its visible height, and the scroll position of its list (`offset`). */
export interface SheetPosition {
  readonly visibleHeight: number;
  readonly offset: number;
}

/**
 * Distributes the movement of a drag between a sheet and its list. Upwards, the sheet grows before its list scrolls.
 * Downwards, the list scrolls to its top before the sheet shrinks.
 */
export function distributeDrag(
  { offset, visibleHeight }: SheetPosition,
  distance: number,
  fullHeight: number,
): SheetPosition {
  if (distance < 0) {
    const grown = Math.min(-distance, Math.max(0, fullHeight - visibleHeight));
    return { visibleHeight: visibleHeight + grown, offset: offset - distance - grown };
  }
  const scrolled = Math.min(distance, offset);
  return {
    visibleHeight: Math.max(0, visibleHeight - distance + scrolled),
    offset: offset - scrolled,
  };
}

/**
 * A sheet is as high as its content, up to this share of the screen's height. If the content is higher but still fits
 * on the screen, the sheet fills the screen.
 */
const maxFittedShare = 0.75;

export interface SheetFit {
  /** The visible height of the sheet when it opens. */
  readonly height: number;
  /** True if the content doesn't fit on the screen: the customer then decides how far the sheet opens. */
  readonly overflows: boolean;
}

/** Returns how far a sheet opens, depending on the heights of its content and the screen. */
export function fitSheet(contentHeight: number, screenHeight: number): SheetFit {
  if (contentHeight >= screenHeight) return { height: screenHeight / 2, overflows: true };
  const isShort = contentHeight <= maxFittedShare * screenHeight;
  return { height: isShort ? contentHeight : screenHeight, overflows: false };
}

const closingSpeed = 700;

/**
 * Returns the height at which a released sheet comes to rest, or 0 to close it. A long sheet stays where it is, unless
 * it was flung or is nearly closed.
 */
export function snapPointFor(
  visibleHeight: number,
  speed: number,
  { height, overflows }: SheetFit,
  fullHeight: number,
): number {
  const closingHeight = overflows ? fullHeight / 4 : height / 2;
  if (visibleHeight <= closingHeight || (speed > closingSpeed && visibleHeight < fullHeight))
    return 0;
  if (!overflows) return height;
  return speed < -closingSpeed ? fullHeight : visibleHeight;
}
