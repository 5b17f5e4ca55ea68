import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/page_padding';
import { FutureDeliveries } from '../subscriptions/rows/future_deliveries';
import { CustomRefreshIndicator } from '../ui_library/custom_refresh_indicator';
import { PageScrollView } from '../ui_library/page/page_scroll';
import { WineWheelProfile } from '../wine_wheel/wine_wheel_profile';
import type { TabScroll } from './tab_scroll';

/** The customer's taste, and what they will be sent. */
export function MyProfileTab({ topRoom = 0, onScroll }: TabScroll) {
  const [edition, setEdition] = useState(0);
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <CustomRefreshIndicator
      displacement={topRoom + 40}
      onRefresh={() => setEdition((former) => former + 1)}
    >
      <PageScrollView
        onScroll={onScroll}
        scrollEventThrottle={1}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingTop: topRoom + 16, paddingBottom: 16, paddingHorizontal }}
      >
        <Fragment key={edition}>
          <WineWheelProfile />
          <View style={styles.space} />
          <FutureDeliveries />
        </Fragment>
      </PageScrollView>
    </CustomRefreshIndicator>
  );
}

const styles = StyleSheet.create({ space: { height: 24 } });
