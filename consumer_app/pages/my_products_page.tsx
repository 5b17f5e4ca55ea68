import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  MyProductsEventFetch,
  MyProductsEventFetchMore,
  MyProductsEventRefreshCache,
  MyProductsType,
} from '../blocs/events/bloc_my_products_event';
import { MyProductsBloc } from '../blocs/my_products_bloc';
import type { MyProduct } from '../model/my_product';
import { Product } from '../model/product/product';
import type { ProductList } from '../model/rating/rating';
import { HeapService } from '../services/heap_service';
import { ProductService } from '../services/product_service';
import { strings } from '../services/string_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { myProductsTexts as texts } from '../strings/uk/my_products_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { PageSearchBar } from '../widgets/search/page_search_bar';
import { ProductCard } from '../widgets/product_cards/product_card';
import { ProductCardType } from '../widgets/product_cards/product_card_type';
import { useOnReviewSent } from '../widgets/rating/use_on_review_sent';
import { CustomShimmer } from '../widgets/shimmer/custom_shimmer';
import { ShimmerContainer } from '../widgets/shimmer/shimmer_shapes';
import { ConfirmationType } from '../widgets/ui_library/buttons/button_enums';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';

const titleOf: Readonly<Record<MyProductsType, string>> = {
  [MyProductsType.all]: texts.titles.all,
  [MyProductsType.bought]: texts.titles.bought,
  [MyProductsType.favourites]: texts.titles.favourites,
  [MyProductsType.ratable]: texts.titles.unrated,
  [MyProductsType.rated]: texts.titles.rated,
  [MyProductsType.unrated]: texts.titles.unrated,
  [MyProductsType.wishlist]: texts.titles.wishlist,
};

const typesChangedByReviews = [
  MyProductsType.ratable,
  MyProductsType.rated,
  MyProductsType.unrated,
];

const typeOfList: Readonly<Record<ProductList, MyProductsType>> = {
  favourite: MyProductsType.favourites,
  wishlist: MyProductsType.wishlist,
};

/** Shows one of the customer's lists of wines, such as the favourites. */
export function MyProductsPage({ type }: { type: MyProductsType }) {
  const title = titleOf[type];
  usePageAnalytics({
    pageName: title,
    viewEvent: 'view_my_products_page',
    viewProperties: () => ({ my_products_type: title }),
  });
  const bloc = useOwnedBloc(
    () => new MyProductsBloc(),
    () => new MyProductsEventFetch(type),
  );
  const { version } = useBlocState(bloc);
  const [search, setSearch] = useState('');
  useOnReviewSent(() => {
    if (typesChangedByReviews.includes(type)) bloc.emitEvent(new MyProductsEventRefreshCache());
  });
  useBlocEffect(
    ProductService.instance().changedLists,
    (list) => {
      if (typeOfList[list] === type) bloc.emitEvent(new MyProductsEventRefreshCache());
    },
    { replay: false },
  );
  const reload = () => bloc.emitEvent(new MyProductsEventFetch(type, { search }));
  const refresh = async () => {
    HeapService.instance().track('refresh_my_products_page', { properties: () => ({ title }) });
    reload();
  };
  const [renderWine] = useState(() => (wine: MyProduct) => <Wine wine={wine} type={type} />);

  return (
    <ListPage
      title={title}
      list={bloc.products}
      version={version}
      onLoad={() => bloc.emitEvent(new MyProductsEventFetchMore())}
      onRefresh={refresh}
      renderItem={renderWine}
      keyOf={({ urlString }, index) => `${index} ${urlString}`}
      skeleton={<LoadingWines />}
      errorMessage={strings.shared.networkError}
      {...(type === MyProductsType.wishlist && {
        emptyView: <AppText>{texts.emptyWishlist}</AppText>,
      })}
      keyboardShouldPersistTaps="handled"
      header={
        <View style={styles.header}>
          <Separator spacingMultiplier={0} />
          {type === MyProductsType.all && (
            <PageSearchBar
              value={search}
              onChanged={setSearch}
              hintText={texts.searchHint}
              onSubmitted={() => {
                reload();
                Keyboard.dismiss();
              }}
            />
          )}
        </View>
      }
    />
  );
}

function Wine({ wine, type }: { wine: MyProduct; type: MyProductsType }) {
  const title = titleOf[type];
  return (
    <View style={styles.wine}>
      <ProductCard
        product={productOf(wine)}
        type={type === MyProductsType.rated ? ProductCardType.Rated : ProductCardType.Order}
        rating={wine.sliderRating || undefined}
        tappable
        path={`my_products_page/${title}`}
        confirmationType={ConfirmationType.snackBar}
        eventName="view_product_detail_page"
        eventProperties={() => ({ path: 'my_products_page', my_products_type: title })}
      />
    </View>
  );
}

const productOf = (wine: MyProduct) =>
  new Product({
    name: wine.name,
    id: wine.id,
    likeThis: wine.likeThis,
    recommendationScore: wine.score,
    urlString: wine.urlString,
    salePrice: wine.salePrice,
    customerPrice: wine.customerPrice,
    sorvinPrice: wine.sorvinPrice,
    stockLevel: wine.stockLevel,
    wineStyle: wine.wineStyleDesc,
  });

const LoadingWines = () => (
  <CustomShimmer
    builder={() =>
      [1, 2, 3, 4, 5].map((row) => (
        <View key={row} style={styles.loading}>
          <ShimmerContainer height={96} />
        </View>
      ))
    }
  />
);

const styles = StyleSheet.create({
  header: { gap: 16, paddingBottom: 16 },
  wine: { paddingBottom: 16 },
  loading: { paddingVertical: 16 },
});
