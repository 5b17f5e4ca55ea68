import { StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { FutureDeliveries } from '../subscriptions/rows/future_deliveries';
import { WineWheelProfile } from '../wine_wheel/wine_wheel_profile';
import { RefreshableTab } from './refreshable_tab';
import type { TabScroll } from './tab_scroll';

/** The customer's taste and their future deliveries. */
export const MyProfileTab = (scroll: TabScroll) => (
  <RefreshableTab {...scroll}>
    <View style={[styles.parts, { paddingHorizontal: useHorizontalPagePadding() }]}>
      <WineWheelProfile />
      <FutureDeliveries />
    </View>
  </RefreshableTab>
);

const styles = StyleSheet.create({ parts: { gap: 24 } });
