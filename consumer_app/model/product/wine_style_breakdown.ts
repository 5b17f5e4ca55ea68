import type { WineStyle } from '../wine_profile/wine_style';

/** How many bottles of a style there are. */
export interface WineStyleBreakdown {
  readonly style: WineStyle;
  readonly count: number;
}
