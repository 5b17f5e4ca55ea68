import { createElement } from 'react';
import type { ComponentProps } from 'react';
import { View, useWindowDimensions } from 'react-native';
import { deploymentSettings } from '../../deployment_settings';
import type { HoldLocation } from '../../model/checkout/hold_location';
import type { Position } from '../../platform/geocoder';
import { operatingSystem } from '../../platform/operating_system';
import type { StorePin } from '../../platform/store_map';
import { lazyComponent } from '../../shared/lazy_component';
import { clickAndCollectTexts as texts } from '../../strings/uk/click_and_collect_texts';
import { useLazyComponent } from '../navigation/use_lazy_component';
import { ErrorText } from '../ui_library/messages/error_text';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';

const map = lazyComponent(async () => (await import('../../platform/store_map')).StoreMap);

function StoreMap(props: ComponentProps<NonNullable<typeof map.view>>) {
  const { view, hasFailed, retry } = useLazyComponent(map);
  if (view) return createElement(view, props);
  return hasFailed ? <ErrorText onTap={retry} /> : <FetchingIndicator />;
}

const maxPins = 20;

export const hasMap = (): boolean =>
  operatingSystem.name !== 'android' || Boolean(deploymentSettings.androidMapKey);

/** Shows the nearest pick-up stores around the customer's address. */
export function ClickAndCollectMap({
  origin,
  stores,
  onSelected,
}: {
  origin: Position;
  /** Sorted by distance, nearest first. */
  stores: readonly HoldLocation[];
  onSelected: (store: HoldLocation) => void;
}) {
  const { height } = useWindowDimensions();
  const pins = stores.slice(0, maxPins).flatMap((store, index): StorePin[] => {
    const { companyName = '', formattedAddress, latitude, longitude } = store;
    if (latitude === undefined || longitude === undefined) return [];
    const id = String(index);
    return [{ id, title: companyName, description: formattedAddress, latitude, longitude }];
  });
  return (
    <View style={{ height: height / 2 }}>
      <StoreMap
        centre={origin}
        pins={pins}
        label={texts.mapView}
        onSelected={(id) => {
          const store = stores[Number(id)];
          if (store) onSelected(store);
        }}
      />
    </View>
  );
}
