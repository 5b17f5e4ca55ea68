import type { PictureFit, PictureSize } from '../../platform/network_picture';

/**
 * `fit-height` makes the picture exactly as high as its parent, `fit-width` exactly as wide. In the other dimension,
 * the picture is cropped or leaves a gap.
 */
export type CoverFit = PictureFit | 'fit-height' | 'fit-width';

export const needsBox = (fit: CoverFit): fit is 'fit-height' | 'fit-width' =>
  fit === 'fit-height' || fit === 'fit-width';

export function resolveFit(
  fit: CoverFit,
  picture: PictureSize | undefined,
  box: PictureSize | undefined,
): PictureFit {
  if (!needsBox(fit)) return fit;
  if (!picture || !box) return 'cover';
  const isWider = picture.width * box.height > box.width * picture.height;
  return isWider === (fit === 'fit-height') ? 'cover' : 'contain';
}
