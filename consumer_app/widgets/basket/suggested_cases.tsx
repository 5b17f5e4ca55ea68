import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { AssortmentBloc } from '../../blocs/assortment_bloc';
import { AssortmentEventFetch } from '../../blocs/events/bloc_assortment_event';
import { AssortmentType } from '../../model/product/assortment_type';
import { LayoutService } from '../../services/layout_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { ShelfController } from '../../shared/shelf_controller';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';
import { Shelf } from '../shelves/shelf';
import { TitledShelf } from '../shelves/titled_shelf';
import { ErrorText } from '../ui_library/messages/error_text';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, fromProduct, placeholder } from '../wine_item/wine_item_props';

const type = AssortmentType.EmptyBasket;

/** Offers ready-made cases to customers whose basket is empty. */
export function SuggestedCases({ bloc }: { bloc: AssortmentBloc }) {
  useBlocState(bloc);
  const coverHeight = LayoutService.instance().coverHeight(useWindowDimensions());
  const [controller] = useState(() => new ShelfController());
  useEffect(() => bloc.emitEvent(new AssortmentEventFetch(type)), [bloc]);

  const { items: products, hasFailed } = bloc.listOf(type);
  if (hasFailed && !products) {
    return <ErrorText onTap={() => bloc.emitEvent(new AssortmentEventFetch(type))} />;
  }
  if (!products) return <FetchingIndicator />;
  if (products.length === 0) return null;
  const itemOptions = {
    itemType: WineItemType.Recommendation,
    coverHeight,
    showDescription: false,
    isCase: true,
  };
  return (
    <TitledShelf title={texts.tryACase}>
      <Shelf
        controller={controller}
        items={products.map((product) => (
          <WineItem
            key={product.id}
            {...fromProduct(product, { ...itemOptions, path: 'basket_page_suggested_cases' })}
            isCase
            suppressAddToBasketSheet
            reloadBasketOnAdd
          />
        ))}
        placeholder={<WineItem {...placeholder({ ...itemOptions, showPriceLabel: false })} />}
      />
    </TitledShelf>
  );
}
