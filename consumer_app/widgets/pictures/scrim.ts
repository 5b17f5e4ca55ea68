import { argb } from '../../shared/app_colors';

/**
 * Returns a gradient that keeps texts on a picture readable. `rgb` is its colour (0xRRGGBB). The `opacities` are evenly
 * spaced, from the edge `side` to `end` percent of the picture's width or height.
 */
export function scrim(side: 'left' | 'top', rgb: number, opacities: readonly number[], end = 100) {
  const colorStops = opacities.map((opacity, index) => {
    const colour = argb(Math.round(opacity * 0xff) * 0x1000000 + rgb);
    return `${colour} ${(index * end) / (opacities.length - 1)}%`;
  });
  const direction = side === 'left' ? 'to right' : 'to bottom';
  return { backgroundImage: `linear-gradient(${direction}, ${colorStops.join(', ')})` };
}
