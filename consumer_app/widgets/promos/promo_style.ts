import { fonts } from '../../app_theme_data';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import { argb } from '../../shared/app_colors';
import type { ScreenSize } from '../../shared/device_type';

/** A gradient that starts at one edge, to keep texts on a picture readable. */
export interface Scrim {
  readonly edge: 'left' | 'top' | 'bottom';
  readonly colours: readonly string[];
  /** The size of the gradient, as a multiple of its normal size. */
  readonly scale: number;
}

const white = 0xffffffff;
const black = 0xff000000;

const withOpacity = (colour: number, opacity: number) =>
  argb((((Math.round(255 * opacity) & 0xff) << 24) | (colour & 0xffffff)) >>> 0);

const defaultGradient = (colour: number) =>
  [0.75, 0.5, 0].map((opacity) => withOpacity(colour, opacity));

/** Returns the colours of a gradient. `undefined` unless the editors have set both its colour and its opacities. */
const gradientOpacityColors = (
  opacities: readonly number[] | undefined,
  colour: number | undefined,
): string[] | undefined =>
  opacities?.length && colour !== undefined
    ? opacities.map((opacity) => withOpacity(colour, opacity))
    : undefined;

export function scrimsOf(promo: WebPromoData, screen: ScreenSize): Scrim[] {
  const { descriptionGradientColor, gradientColor, topGradientColor } = promo;
  const customGradient = (
    edge: 'left' | 'top' | 'bottom',
    colour: number | undefined,
  ): string[] | undefined =>
    gradientOpacityColors(promo.getAttribute(`${edge}GradientOpacity`, screen), colour);

  const scrims: Scrim[] = [];
  if (promo.shouldShowGradient) {
    const colour = gradientColor ?? white;
    const colours = customGradient('left', gradientColor) ?? [
      argb(colour),
      ...defaultGradient(colour),
    ];
    scrims.push({ edge: 'left', colours, scale: promo.gradientScale ?? 1 });
  }
  if (promo.shouldShowDescriptionGradient) {
    const colours =
      customGradient('bottom', descriptionGradientColor) ??
      defaultGradient(descriptionGradientColor ?? black);
    scrims.push({ edge: 'bottom', colours, scale: promo.descriptionGradientScale ?? 1 });
  }
  if (promo.showTopGradient) {
    const colours =
      customGradient('top', topGradientColor) ?? defaultGradient(topGradientColor ?? white);
    scrims.push({ edge: 'top', colours, scale: promo.topGradientScale ?? 1 });
  }
  return scrims;
}

const firstBoldIndex = 5;

/**
 * Returns Roboto if the editors have chosen it, and Montserrat for all other fonts: the app contains only these two.
 */
export function fontOf(family: string | undefined, weightIndex: number): string {
  const isBold = weightIndex >= firstBoldIndex;
  if (family?.toLowerCase().startsWith('roboto')) return isBold ? fonts.robotoBold : fonts.roboto;
  return isBold ? fonts.montserratBold : fonts.montserrat;
}
