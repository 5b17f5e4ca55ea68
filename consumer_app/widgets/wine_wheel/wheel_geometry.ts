import { WineStyle } from '../../model/wine_profile/wine_style';

/** The wheel's own units: they are points at its full size. */
export const wheelWidth = 360;

export const radius = { outer: 170, middle: 140, inner: 90, centre: 30 } as const;

/** Clockwise, from where a clock has its 3. */
export const stylesOnWheel: readonly WineStyle[] = Object.values(WineStyle).filter(
  (style) => style !== WineStyle.NonWine,
);

const segment = (2 * Math.PI) / stylesOnWheel.length;
const gap = 0.01;

/** A point at this distance from the centre, so many segments clockwise from the wheel's right end. */
export function pointAt(distance: number, segments: number): { x: number; y: number } {
  const angle = segments * segment;
  return { x: distance * Math.cos(angle), y: distance * Math.sin(angle) };
}

const written = ({ x, y }: { x: number; y: number }) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/** The outline of a segment, from the centre to this distance. Those that are filled keep a thin gap. */
export function wedge(distance: number, position: number, { isFull = false } = {}): string {
  const start = pointAt(distance, position);
  const end = pointAt(distance, position + 1 - (isFull ? 0 : gap / segment));
  return `M0 0L${written(start)}A${distance} ${distance} 0 0 1 ${written(end)}Z`;
}

/** A line across the outer ring. */
export const divider = (segments: number): string =>
  `M${written(pointAt(radius.middle, segments))}L${written(pointAt(radius.outer, segments))}`;
