import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { RecommendedEventFetch } from '../../blocs/events/bloc_recommended_event';
import type { RecommendedBloc } from '../../blocs/recommended_bloc';
import { DisplayType } from '../../services/device_service';
import { LayoutService } from '../../services/layout_service';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';
import { useBlocState } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useIsTablet } from '../../shared/theme_context';
import { Shelf } from '../shelves/shelf';
import { FixedHeightShelf } from '../shelves/fixed_height_shelf';
import { ShimmerShelf } from '../shelves/shimmer_shelves';
import { SmallProductShelf } from '../shelves/small_product_shelf';
import { TitledShelf } from '../shelves/titled_shelf';
import { useListController } from '../shelves/use_list_controller';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { ErrorText } from '../ui_library/messages/error_text';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, fromProduct, placeholder } from '../wine_item/wine_item_props';

const twoLines = '…\n…';

interface RecommendedWinesProps {
  bloc: RecommendedBloc;
  /**
   * Set if the shelf is in the basket. The shelf then has smaller cards, and leaves out wines that are already in the
   * basket.
   */
  basketBloc?: BasketBloc;
}

/** A shelf of wines recommended to the customer. Renders nothing if there are none. */
export function RecommendedWines({ bloc, basketBloc }: RecommendedWinesProps) {
  useEffect(() => bloc.emitEvent(new RecommendedEventFetch({ reset: true })), [bloc]);
  return basketBloc ? (
    <WinesForBasket bloc={bloc} basketBloc={basketBloc} />
  ) : (
    <WinesForHome bloc={bloc} />
  );
}

function WinesForBasket({ bloc, basketBloc }: Required<RecommendedWinesProps>) {
  useBlocState(bloc);
  const { upsellType } = basketBloc;
  const [eventProperties] = useState(() => () => ({ basket_page_upsell: basketBloc.upsellType }));
  return (
    <SmallProductShelf
      title={texts.shelf}
      basketBloc={basketBloc}
      eventPath={`basket_page_upsell/${upsellType}`}
      eventProperties={eventProperties}
      list={bloc.list}
      onLoad={() => bloc.emitEvent(new RecommendedEventFetch({ reset: false }))}
      reserveTagSpace
    />
  );
}

function WinesForHome({ bloc }: { bloc: RecommendedBloc }) {
  useBlocState(bloc);
  const paddingHorizontal = useHorizontalPagePadding();
  const window = useWindowDimensions();
  const isTablet = useIsTablet();
  const layout = LayoutService.instance();
  const coverHeight = layout.coverHeight(window);
  // Tablets show three wines at once, with the current one in the middle. Start with the second wine, so that the first
  // one is at the left edge.
  const initialItem = layout.initialItemIndex(window, DisplayType.three);
  const row = useListController(bloc.list, initialItem);
  const { products } = bloc;
  const { hasFailed } = bloc.list;
  const load = () => bloc.emitEvent(new RecommendedEventFetch({ reset: false }));
  const itemProps = { itemType: WineItemType.Recommendation, coverHeight, forcePhoneLayout: true };
  const tallestProps = {
    ...placeholder({
      ...itemProps,
      showDescription: true,
      showPriceLabel: false,
      namePlaceholder: twoLines,
    }),
    description: twoLines,
  };
  const tallestItem = <WineItem {...tallestProps} />;

  let content: ReactNode;
  if (!products && !hasFailed) {
    content = (
      <FixedHeightShelf placeholder={tallestItem}>
        <View style={{ paddingHorizontal }}>
          <ShimmerShelf />
        </View>
      </FixedHeightShelf>
    );
  } else if (!products) content = <ErrorText onTap={load} />;
  else if (products.length > 0) {
    content = (
      <Shelf
        key={row.key}
        controller={row.controller}
        displayType={DisplayType.three}
        placeholder={tallestItem}
        list={bloc.list}
        onLoad={load}
        items={products.map((product) => (
          <WineItem
            key={product.urlString}
            {...fromProduct(product, {
              ...itemProps,
              path: 'home_page_recommended_wines',
              confirmationType: ConfirmationType.snackBar,
              autoSizeText: false,
            })}
          />
        ))}
      />
    );
  } else return null;

  return (
    <TitledShelf title={texts.shelf} showSeparator style={isTablet && styles.apart}>
      {content}
    </TitledShelf>
  );
}

const styles = StyleSheet.create({ apart: { marginVertical: 16 } });
