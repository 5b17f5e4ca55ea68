/** Where a sheet and its list stand: how much of the sheet is to be seen, and how far the list is scrolled. */
export interface SheetPosition {
  readonly visible: number;
  readonly offset: number;
}

/**
 * Shares the way of a finger between a sheet and its list. Upwards the sheet grows before its list scrolls, and
 * downwards the list returns to its top before the sheet shrinks, so neither ever jumps.
 */
export function distributeDrag(
  { offset, visible }: SheetPosition,
  distance: number,
  fullHeight: number,
): SheetPosition {
  if (distance < 0) {
    const grown = Math.min(-distance, Math.max(0, fullHeight - visible));
    return { visible: visible + grown, offset: offset - distance - grown };
  }
  const scrolled = Math.min(distance, offset);
  return { visible: Math.max(0, visible - distance + scrolled), offset: offset - scrolled };
}

/** Up to this share of the screen a sheet is as high as its content. Above it takes the whole screen. */
const fittedShare = 0.75;

export interface SheetFit {
  /** How much of the sheet is to be seen at first. */
  readonly height: number;
  /** There is more than the screen can show, so the customer decides how far the sheet opens. */
  readonly isFree: boolean;
}

/** How high a sheet stands with content of this height, on a screen of that one. */
export function fitSheet(contentHeight: number, screenHeight: number): SheetFit {
  if (contentHeight >= screenHeight) return { height: screenHeight / 2, isFree: true };
  const isShort = contentHeight <= fittedShare * screenHeight;
  return { height: isShort ? contentHeight : screenHeight, isFree: false };
}

const closingSpeed = 700;

/** Where a released sheet goes. It stays where it is unless it was flung, or is nearly gone. */
export function snapPointFor(
  visible: number,
  speed: number,
  { height, isFree }: SheetFit,
  fullHeight: number,
): number {
  const least = isFree ? fullHeight / 4 : height / 2;
  if (visible <= least || (speed > closingSpeed && visible < fullHeight)) return 0;
  if (!isFree) return height;
  return speed < -closingSpeed ? fullHeight : visible;
}
