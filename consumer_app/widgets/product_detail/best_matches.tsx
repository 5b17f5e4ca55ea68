import { View, useWindowDimensions } from 'react-native';
import { RecommendedEventFetch } from '../../blocs/events/bloc_recommended_event';
import { RecommendedBloc } from '../../blocs/recommended_bloc';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { tasteMatchTexts } from '../../strings/uk/wine_page_texts';
import { CardForSale } from '../product_cards/card_for_sale';
import { Shelf } from '../shelves/shelf';
import { TitledShelf } from '../shelves/titled_shelf';
import { useListController } from '../shelves/use_list_controller';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { LoadableView } from '../ui_library/page/loadable_view';

const margins = 32;

/** Other wines that should suit the customer. Hidden if there are none. */
export function BestMatches() {
  const load = () => new RecommendedEventFetch({ reset: true });
  const bloc = useOwnedBloc(() => new RecommendedBloc(), load);
  useBlocState(bloc);
  const { controller, key } = useListController(bloc.list, 0);
  const paddingHorizontal = useHorizontalPagePadding();
  const height = ((useWindowDimensions().width - margins) * 9) / 16;
  return (
    <LoadableView
      data={bloc.products}
      hasFailed={bloc.list.hasFailed}
      skeleton={
        <View style={{ paddingHorizontal }}>
          <CustomShimmer builder={() => <ShimmerContainer height={height} />} />
        </View>
      }
      onRetry={() => bloc.emitEvent(load())}
    >
      {(products) =>
        products.length > 0 && (
          <TitledShelf title={tasteMatchTexts.bestMatches}>
            <Shelf
              key={key}
              controller={controller}
              items={products.map((product, index) => (
                <CardForSale
                  key={product.urlString ?? index}
                  product={product}
                  path="product_detail/best_matches"
                  showTapHighlight={false}
                />
              ))}
            />
          </TitledShelf>
        )
      }
    </LoadableView>
  );
}
