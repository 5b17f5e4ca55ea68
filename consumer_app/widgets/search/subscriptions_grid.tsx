import { subscriptionPictures } from '../../images/search_pictures';
import { AssortmentType } from '../../model/product/assortment_type';
import { linkedRoutes } from '../../routes/linked_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useIsTablet } from '../../shared/theme_context';
import { searchTexts } from '../../strings/uk/search_texts';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { showReservable } from '../reservation/show_reservable';
import { TavirGridTile } from '../ui_library/rows/tavir_grid_tile';
import { TileGrid } from './tile_grid';

const { subscriptions, tiles } = searchTexts;

const stelvo = {
  title: tiles.stelvo,
  picture: subscriptionPictures.stelvo,
  eventName: 'browse_stelvo_wines',
  open: () => showReservable(tiles.stelvo, AssortmentType.SVO),
};
const vellara = {
  title: tiles.vellara,
  picture: subscriptionPictures.vellara,
  eventName: 'browse_vellara',
  open: () => void rootNavigator.push(linkedRoutes.vellara, {}),
};
const cellaro = {
  title: tiles.wineCellaro,
  picture: subscriptionPictures.wineCellaro,
  eventName: 'browse_wine_cellaro',
  open: () => void rootNavigator.push(linkedRoutes.wineCellaro, {}),
};
const clubs = {
  title: tiles.wineClubs,
  picture: subscriptionPictures.wineClubs,
  eventName: 'browse_stelvo_cases',
  open: () => showReservable(tiles.wineClubs, AssortmentType.SVOCases),
};

/** Tiles that open the shop's subscription offers. One of them is Stelvo, which reserves each new vintage of a wine. */
export function SubscriptionsGrid() {
  const offers = useIsTablet()
    ? [stelvo, vellara, cellaro, clubs]
    : [stelvo, cellaro, vellara, clubs];
  return (
    <TileGrid title={subscriptions}>
      {offers.map(({ eventName, open, picture, title }) => (
        <TavirGridTile
          key={title}
          title={title}
          picture={picture}
          backgroundColor="transparent"
          textColor="white"
          onTap={trackedTap({ eventName }, open)}
        />
      ))}
    </TileGrid>
  );
}
