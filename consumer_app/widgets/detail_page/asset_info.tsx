import { StyleSheet, View } from 'react-native';
import { AssetInfoBloc, AssetInfoEventFetch } from '../../blocs/asset_info_bloc';
import type { AssetType } from '../../model/product/asset_type';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { LoadableView } from '../ui_library/page/loadable_view';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { TickPoint } from './tick_point';

/** Loads the editors' text about an item. If the item has no text, `lines.value` is empty after loading. */
export function useAssetInfo(itemUrl: string, assetType: AssetType) {
  const load = () => new AssetInfoEventFetch(itemUrl);
  const bloc = useOwnedBloc(() => new AssetInfoBloc(assetType), load);
  useBlocState(bloc);
  return { lines: bloc.lines, retry: () => bloc.emitEvent(load()) };
}

export const AssetInfoText = ({
  info: { lines, retry },
  showTick,
}: {
  info: ReturnType<typeof useAssetInfo>;
  showTick: boolean;
}) => (
  <LoadableView data={lines} skeleton={<AssetInfoSkeleton />} onRetry={retry}>
    {(loaded) => <AssetInfoList lines={loaded} showTick={showTick} />}
  </LoadableView>
);

export const AssetInfoSkeleton = () => (
  <View style={styles.skeleton}>
    <FetchingIndicator />
  </View>
);

export const AssetInfoList = ({
  lines,
  showTick,
}: {
  lines: readonly string[];
  showTick: boolean;
}) =>
  lines.map((line, index) => (
    <View key={index} style={styles.line}>
      <TickPoint text={line} showTick={showTick} />
    </View>
  ));

const styles = StyleSheet.create({
  skeleton: { padding: 48 },
  line: { paddingVertical: 8 },
});
