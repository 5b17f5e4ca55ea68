import type { ScrollViewProps } from 'react-native';

/** How a tab scrolls below the header of the profile. */
export interface TabScroll {
  /** How much of the tab the whole header covers. */
  readonly topPadding?: number;
  readonly onScroll?: NonNullable<ScrollViewProps['onScroll']>;
}
