import { argb } from '../../shared/app_colors';

/**
 * Returns a gradient that keeps texts on a picture readable. Its colour is `rgb` (0xRRGGBB). The first of the
 * `opacities` is at the edge `side`, the last at `end` percent of the way to the opposite edge.
 */
export function scrim(side: 'left' | 'top', rgb: number, opacities: readonly number[], end = 100) {
  const colorStops = opacities.map((opacity, index) => {
    const colour = argb(Math.round(opacity * 0xff) * 0x1000000 + rgb);
    return `${colour} ${(index * end) / (opacities.length - 1)}%`;
  });
  const direction = side === 'left' ? 'to right' : 'to bottom';
  return { backgroundImage: `linear-gradient(${direction}, ${colorStops.join(', ')})` };
}
