import { StyleSheet, View } from 'react-native';
import { HomePromo } from '../../blocs/home/home_promos';
import type { PromoEntry } from '../../blocs/home/home_promos';
import type { ShelfController } from '../../shared/shelf_controller';
import { homeTexts } from '../../strings/uk/home_texts';
import { FreeBottlePromo } from '../free_bottle/free_bottle_promo';
import { MarketplacePromo } from '../promos/marketplace_promo';
import { WebPromo } from '../promos/web_promo';
import { Pager } from '../shelves/pager';
import { VellaraNextCasePromo, WineCellaroNextCasePromo } from './next_case_promos';
import { useCarouselTimer } from './use_carousel_timer';

/** The promotions at the top of the home tab, as pages to swipe. As wide as the screen. */
export function HomeCarousel({
  promos,
  controller,
}: {
  promos: readonly PromoEntry[];
  controller: ShelfController;
}) {
  const { onScrollBeginDrag, onScrollEndDrag, ...touchHandlers } = useCarouselTimer(
    controller,
    promos.length,
  );
  return (
    <View role="group" aria-label={homeTexts.offers} {...touchHandlers} style={styles.page}>
      <Pager
        controller={controller}
        count={promos.length}
        renderedPerSide={1}
        onScrollBeginDrag={onScrollBeginDrag}
        onScrollEndDrag={onScrollEndDrag}
        renderPage={(index) => <View style={styles.page}>{cardOf(promos[index]!)}</View>}
      />
    </View>
  );
}

function cardOf({ kind, item }: PromoEntry) {
  switch (kind) {
    case HomePromo.freeBottle:
      return <FreeBottlePromo offer={item} />;
    case HomePromo.marketplace:
      return <MarketplacePromo {...item} />;
    case HomePromo.wineCellaroNextCaseReady:
      return <WineCellaroNextCasePromo nextCase={item} />;
    case HomePromo.vellaraNextCaseReady:
      return <VellaraNextCasePromo nextCase={item} />;
    case HomePromo.web:
      return <WebPromo webPromoData={item} />;
  }
}

const styles = StyleSheet.create({ page: { flex: 1 } });
