import { argb } from '../../shared/app_colors';

/**
 * Lies between a picture and its texts: a colour as 0xRRGGBB that lets more and more of the picture through,
 * from `side` as far as `end`, in per cent.
 */
export function veil(side: 'left' | 'top', rgb: number, opacities: readonly number[], end = 100) {
  const shades = opacities.map((opacity, index) => {
    const colour = argb(Math.round(opacity * 0xff) * 0x1000000 + rgb);
    return `${colour} ${(index * end) / (opacities.length - 1)}%`;
  });
  const direction = side === 'left' ? 'to right' : 'to bottom';
  return { backgroundImage: `linear-gradient(${direction}, ${shades.join(', ')})` };
}
