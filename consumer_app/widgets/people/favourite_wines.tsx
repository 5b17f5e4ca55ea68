import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Product } from '../../model/product/product';
import { DisplayType } from '../../services/device_service';
import { LayoutService } from '../../services/layout_service';
import { ShelfController } from '../../shared/shelf_controller';
import { Shelf } from '../shelves/shelf';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, fromProduct, placeholder } from '../wine_item/wine_item_props';

const itemProps = { showDescription: false, showPriceLabel: false, forcePhoneLayout: true };

/** A person's favourite wines: one at a time on phones, three on tablets. */
export function FavouriteWines({ wines }: { wines: readonly Product[] }) {
  const window = useWindowDimensions();
  const layout = LayoutService.instance();
  const coverHeight = layout.coverHeight(window);
  const [controller] = useState(() => {
    const first = layout.initialItemIndex(window, DisplayType.three);
    return new ShelfController(Math.max(0, Math.min(first, wines.length - 1)));
  });
  return (
    <Shelf
      controller={controller}
      displayType={DisplayType.three}
      placeholder={
        <WineItem {...placeholder({ ...itemProps, coverHeight, itemType: WineItemType.None })} />
      }
      items={wines.map((wine, index) => (
        <WineItem
          key={wine.urlString ?? index}
          {...fromProduct(wine, {
            ...itemProps,
            coverHeight,
            itemType: WineItemType.None,
            confirmationType: ConfirmationType.topSheet,
            purchasable: false,
            autoSizeText: false,
            path: 'public_profile_page',
          })}
        />
      ))}
    />
  );
}
