import { StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/page_padding';
import { FutureDeliveries } from '../subscriptions/rows/future_deliveries';
import { WineWheelProfile } from '../wine_wheel/wine_wheel_profile';
import { RenewedTab } from './renewed_tab';
import type { TabScroll } from './tab_scroll';

/** The customer's taste, and what they will be sent. */
export const MyProfileTab = (scroll: TabScroll) => (
  <RenewedTab {...scroll}>
    <View style={[styles.parts, { paddingHorizontal: useHorizontalPagePadding() }]}>
      <WineWheelProfile />
      <FutureDeliveries />
    </View>
  </RenewedTab>
);

const styles = StyleSheet.create({ parts: { gap: 24 } });
