import type { WineStyle } from '../wine_profile/wine_style';

/** The number of bottles of one wine style. */
export interface WineStyleBreakdown {
  readonly style: WineStyle;
  readonly count: number;
}
