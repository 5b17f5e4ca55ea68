import { Fragment, useState } from 'react';
import { View } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/page_padding';
import { TrackingIndicator } from '../home/tracking_indicator';
import { CustomRefreshIndicator } from '../ui_library/custom_refresh_indicator';
import { PageScrollView } from '../ui_library/page/page_scroll';
import { LatestOrder } from './latest_order';
import { MyWinesRows } from './my_wines_rows';
import type { TabScroll } from './tab_scroll';

/** What the customer has ordered, and the ways to all their wines. */
export function MyWinesTab({ topRoom = 0, onScroll }: TabScroll) {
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
        contentContainerStyle={{ paddingTop: topRoom + 16, paddingBottom: 16 }}
      >
        <Fragment key={edition}>
          <TrackingIndicator eventPath="my_wines_tab" />
          <LatestOrder />
        </Fragment>
        <View style={{ paddingHorizontal }}>
          <MyWinesRows />
        </View>
      </PageScrollView>
    </CustomRefreshIndicator>
  );
}
