import { FlashList } from '@shopify/flash-list';
import { useCallback } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { AssortmentType } from '../../model/product/assortment_type';
import type { Product } from '../../model/product/product';
import { DeviceService } from '../../services/device_service';
import { DeviceType } from '../../shared/device_type';
import { strings } from '../../services/string_service';
import { AppPadding } from '../../shared/app_padding';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { AppText } from '../ui_library/text/app_text';
import { CustomRefreshIndicator } from '../ui_library/custom_refresh_indicator';
import { ErrorText } from '../ui_library/messages/error_text';
import { ListCell } from '../ui_library/page/list_cell';
import { PageScrollView } from '../ui_library/page/page_scroll';
import { useAssortment } from './use_assortment';
import { WineRow } from './wine_row';

const skeletonRows = [1, 2, 3, 4, 5, 6];

/** All wines of one assortment, as far as the customer scrolls. */
export function WineList({
  assortmentType,
  eventPath,
  header,
  onRefresh,
}: {
  assortmentType: AssortmentType;
  eventPath: string;
  /** As wide as the screen. */
  header: ReactElement;
  /** Runs along when the customer pulls the list down. */
  onRefresh: () => void;
}) {
  const window = useWindowDimensions();
  const isTablet = DeviceService.instance().deviceType(window) === DeviceType.tablet;
  const { products, hasFailed, isLoading, loadMore, refresh, retry } =
    useAssortment(assortmentType);
  const renderItem = useCallback(
    ({ item }: { item: Product }) => (
      <View style={styles.item}>
        <WineRow product={item} eventPath={eventPath} />
      </View>
    ),
    [eventPath],
  );

  const refreshAll = () => {
    onRefresh();
    return refresh();
  };
  const paddingHorizontal = AppPadding.horizontalPagePadding(window) - columnGap / 2;

  const end = () => {
    if (hasFailed) return <ErrorText onTap={retry} />;
    if (isLoading) return <LoadingRows rows={products.length > 0 ? 1 : 6} />;
    return products.length === 0 ? <AppText>{strings.shared.noResults}</AppText> : null;
  };
  return (
    <CustomRefreshIndicator onRefresh={refreshAll}>
      <FlashList
        data={products}
        renderItem={renderItem}
        keyExtractor={(product, index) => `${index} ${product.urlString}`}
        numColumns={isTablet ? 2 : 1}
        drawDistance={window.height}
        onEndReached={loadMore}
        onEndReachedThreshold={1}
        renderScrollComponent={PageScrollView}
        CellRendererComponent={ListCell}
        ListHeaderComponent={<View style={{ marginHorizontal: -paddingHorizontal }}>{header}</View>}
        ListFooterComponent={<View style={styles.end}>{end()}</View>}
        contentContainerStyle={{ paddingHorizontal }}
      />
    </CustomRefreshIndicator>
  );
}

const LoadingRows = ({ rows }: { rows: number }) => (
  <CustomShimmer
    isLoaded={false}
    builder={() =>
      skeletonRows.slice(0, rows).map((row) => (
        <View key={row} style={styles.loadingRow}>
          <ShimmerContainer width={112} height={84} />
          <View style={styles.loadingText}>
            <ShimmerContainer height={18} />
            <ShimmerContainer height={14} width="50%" />
            <ShimmerContainer height={18} width="30%" />
          </View>
        </View>
      ))
    }
  />
);

const columnGap = 32;

const styles = StyleSheet.create({
  item: { paddingHorizontal: columnGap / 2 },
  end: { paddingHorizontal: columnGap / 2, paddingBottom: 24 },
  loadingRow: { flexDirection: 'row', gap: 16, paddingVertical: 12 },
  loadingText: { flex: 1, gap: 10, justifyContent: 'center' },
});
