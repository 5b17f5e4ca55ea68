import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { AssortmentBloc } from '../blocs/assortment_bloc';
import {
  AssortmentEventFetch,
  AssortmentEventFetchNextPage,
} from '../blocs/events/bloc_assortment_event';
import { searchBlocProvider } from '../blocs/search_bloc';
import { AssortmentType } from '../model/product/assortment_type';
import type { Product } from '../model/product/product';
import { reservationRoutes } from '../routes/reservation_routes';
import { subscriptionPriceLabel } from '../services/subscription_price_label';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { rootNavigator } from '../shared/navigation/page_navigator';
import type { Closable } from '../shared/navigation/page_route';
import { useProvider } from '../shared/provider_container';
import { reservationTexts as texts } from '../strings/uk/reservation_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ProductCard } from '../widgets/product_cards/product_card';
import { ProductCardType } from '../widgets/product_cards/product_card_type';
import { ConfirmationType } from '../widgets/ui_library/buttons/button_enums';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { AppText } from '../widgets/ui_library/text/app_text';

interface StelvoProductsPageProps extends Closable {
  title: string;
  assortmentType: AssortmentType.SVO | AssortmentType.SVOCases;
}

const eventPath = 'stelvo_products_page';

/** Lists all wines, or all clubs, that can be reserved. The back end calls reservations Stelvo. */
export function StelvoProductsPage({ assortmentType, close, title }: StelvoProductsPageProps) {
  usePageAnalytics({ pageName: 'browse_stelvo_products' });
  const bloc = useOwnedBloc(
    () => new AssortmentBloc(),
    () => new AssortmentEventFetch(assortmentType),
  );
  const { version } = useBlocState(bloc);
  useBlocEffect(useProvider(searchBlocProvider), ({ shouldPop }) => shouldPop && close(), {
    replay: false,
  });
  const showsClubs = assortmentType === AssortmentType.SVOCases;
  const renderProduct = useCallback(
    (product: Product) => <StelvoCard product={product} isClub={showsClubs} />,
    [showsClubs],
  );
  return (
    <ListPage
      title={title}
      header={
        <AppText style={styles.introduction}>
          {showsClubs ? texts.clubsInvitation : texts.invitation}
        </AppText>
      }
      list={bloc.listOf(assortmentType)}
      version={version}
      onLoad={() => bloc.emitEvent(new AssortmentEventFetchNextPage(assortmentType))}
      renderItem={renderProduct}
      keyOf={keyOf}
      skeleton={
        <View style={styles.loading}>
          <FetchingIndicator />
        </View>
      }
    />
  );
}

const keyOf = ({ urlString }: Product, index: number) => urlString ?? String(index);

function StelvoCard({ product, isClub }: { product: Product; isClub: boolean }) {
  const { familyName, mobileSubscriptionProducts, name, urlString = '' } = product;
  const terms = mobileSubscriptionProducts?.[0]?.subscriptionProductMetadata;
  const priceText = subscriptionPriceLabel(terms);
  return (
    <View style={styles.card}>
      <ProductCard
        product={product}
        type={isClub ? ProductCardType.StelvoNoRating : ProductCardType.Stelvo}
        {...(priceText !== undefined && { priceText })}
        {...(familyName !== undefined && { title: familyName })}
        showWineStyle
        showLikeThis={!isClub}
        path={eventPath}
        eventName="view_product_detail_page"
        eventProperties={() => ({ product: name, product_url: urlString })}
        confirmationType={ConfirmationType.snackBar}
        onTap={() =>
          void rootNavigator.push(reservationRoutes.stelvoProduct, {
            productUrl: urlString,
            eventPath,
          })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  introduction: { paddingBottom: 32 },
  loading: { paddingVertical: 16 },
  card: { paddingBottom: 24 },
});
