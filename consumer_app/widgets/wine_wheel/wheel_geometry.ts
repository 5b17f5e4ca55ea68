import { WineStyle } from '../../model/wine_profile/wine_style';

/** The width of the wheel in points, if its `size` is 1. */
export const wheelWidth = 360;

export const radius = { outer: 170, middle: 140, inner: 90, centre: 30 } as const;

/** All wine styles in the order of their segments: clockwise, starting at 3 o'clock. */
export const stylesOnWheel: readonly WineStyle[] = Object.values(WineStyle).filter(
  (style) => style !== WineStyle.NonWine,
);

const segmentAngle = (2 * Math.PI) / stylesOnWheel.length;
const gapAngle = 0.01;

/** Returns the point at `distance` from the centre, `segments` segments clockwise from 3 o'clock. */
export function pointAt(distance: number, segments: number): { x: number; y: number } {
  const angle = segments * segmentAngle;
  return { x: distance * Math.cos(angle), y: distance * Math.sin(angle) };
}

const toPathPoint = ({ x, y }: { x: number; y: number }) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/**
 * Returns the SVG path of a segment, from the centre to `distance`. Unless `isFull` is set, there is a thin gap before
 * the next segment.
 */
export function wedge(distance: number, position: number, { isFull = false } = {}): string {
  const start = pointAt(distance, position);
  const end = pointAt(distance, position + 1 - (isFull ? 0 : gapAngle / segmentAngle));
  return `M0 0L${toPathPoint(start)}A${distance} ${distance} 0 0 1 ${toPathPoint(end)}Z`;
}

/** Returns the SVG path of a line across the outer ring. */
export const divider = (segments: number): string =>
  `M${toPathPoint(pointAt(radius.middle, segments))}L${toPathPoint(pointAt(radius.outer, segments))}`;
