import type { ScrollViewProps } from 'react-native';

/** The props of a tab that scrolls below the profile's collapsing header. */
export interface TabScroll {
  /** How far the expanded header covers the top of the tab. */
  readonly topPadding?: number;
  readonly onScroll?: NonNullable<ScrollViewProps['onScroll']>;
}
