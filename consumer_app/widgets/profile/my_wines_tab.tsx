import { View } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { TrackingIndicator } from '../home/tracking_indicator';
import { LatestOrder } from './latest_order';
import { MyWinesRows } from './my_wines_rows';
import { RefreshableTab } from './refreshable_tab';
import type { TabScroll } from './tab_scroll';

/** The customer's latest order, and buttons for their orders and lists of wines. */
export const MyWinesTab = (scroll: TabScroll) => (
  <RefreshableTab {...scroll}>
    <TrackingIndicator eventPath="my_wines_tab" />
    <LatestOrder />
    <View style={{ paddingHorizontal: useHorizontalPagePadding() }}>
      <MyWinesRows />
    </View>
  </RefreshableTab>
);
