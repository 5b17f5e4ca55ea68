import { useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { ListSource } from '../../blocs/pieces/paged_list';
import type { Product } from '../../model/product/product';
import { LayoutService } from '../../services/layout_service';
import { ShelfController } from '../../shared/shelf_controller';
import { Shelf } from '../shelves/shelf';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, fromProduct, placeholder } from '../wine_item/wine_item_props';
import { RecommendedWinesNavigationControls } from './recommended_wines_navigation_controls';

/** Shows one recommended wine at a time. Starts with the first one whenever it is mounted. */
export function WinesToPick({
  list,
  onLoad,
}: {
  list: ListSource<Product>;
  /** Loads the next wines, or retries if they have failed to load. */
  onLoad: () => void;
}) {
  const [controller] = useState(() => new ShelfController());
  const coverHeight = LayoutService.instance().coverHeight(useWindowDimensions());
  const itemProps = {
    itemType: WineItemType.Pick,
    coverHeight,
    showDescription: false,
  };
  return (
    <View style={styles.column}>
      <Shelf
        isPicker
        controller={controller}
        list={list}
        onLoad={onLoad}
        items={(list.items ?? []).map((product) => (
          <WineItem
            key={product.urlString}
            {...fromProduct(product, {
              ...itemProps,
              path: 'help_me_choose_picker',
              showPriceLabel: true,
              // Don't measure the texts: that would slow down swipes.
              autoSizeText: false,
            })}
          />
        ))}
        placeholder={
          <WineItem
            {...placeholder({ ...itemProps, showPriceLabel: true, namePlaceholder: '…\n…' })}
          />
        }
      />
      <RecommendedWinesNavigationControls controller={controller} list={list} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 16 } });
