import type { ScrollViewProps } from 'react-native';

/** The props of a tab that scrolls below the profile's collapsing header. */
export interface TabScroll {
  /** The height at the top of the tab that the expanded header covers. */
  readonly topPadding?: number;
  readonly onScroll?: NonNullable<ScrollViewProps['onScroll']>;
}
