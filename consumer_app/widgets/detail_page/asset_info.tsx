import { StyleSheet, View } from 'react-native';
import { AssetInfoBloc, AssetInfoEventFetch } from '../../blocs/asset_info_bloc';
import { AssetType } from '../../model/product/asset_type';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { LoadedView } from '../ui_library/page/loaded_view';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { TickPoint } from './tick_point';

const tickedTypes = [AssetType.product, AssetType.productCase];

/** What the shop's editors have written about an item. Nothing when there is no such text. */
export function AssetInfo({
  itemUrl,
  assetType,
  showTick = false,
}: {
  itemUrl: string;
  assetType: AssetType;
  showTick?: boolean;
}) {
  const load = () => new AssetInfoEventFetch(itemUrl);
  const bloc = useOwnedBloc(() => new AssetInfoBloc(assetType), load);
  const { state } = useBlocState(bloc);
  const isLoaded = state && !state.isFetching && !state.hasNetworkFailure;
  return (
    <LoadedView
      data={isLoaded ? (state.lines ?? []) : undefined}
      hasFailed={state?.hasNetworkFailure}
      outline={
        <View style={styles.waiting}>
          <FetchingIndicator />
        </View>
      }
      onRetry={() => bloc.emitEvent(load())}
    >
      {(lines) => (
        <AssetInfoList lines={lines} showTick={showTick || tickedTypes.includes(assetType)} />
      )}
    </LoadedView>
  );
}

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
  waiting: { padding: 48 },
  line: { paddingVertical: 8 },
});
