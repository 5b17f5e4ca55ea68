import { coreRoutes } from '../../routes/core_routes';
import { linkedRoutes } from '../../routes/linked_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useIsTablet } from '../../shared/theme_context';
import { searchTexts } from '../../strings/uk/search_texts';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { TavirGridTile } from '../ui_library/rows/tavir_grid_tile';
import { TileGrid } from './tile_grid';

const { subscriptions, tiles } = searchTexts;

const stelvo = {
  title: tiles.stelvo,
  image: 'stelvo',
  eventName: 'browse_stelvo_wines',
  route: coreRoutes.notAvailable,
};
const vellara = {
  title: tiles.vellara,
  image: 'vellara',
  eventName: 'browse_vellara',
  route: linkedRoutes.vellara,
};
const cellaro = {
  title: tiles.wineCellaro,
  image: 'wine_cellaro',
  eventName: 'browse_wine_cellaro',
  route: linkedRoutes.wineCellaro,
};
const clubs = {
  title: tiles.wineClubs,
  image: 'wine_clubs',
  eventName: 'browse_stelvo_cases',
  route: coreRoutes.notAvailable,
};

/** The ways to have wine sent again and again. */
export function SubscriptionsGrid() {
  const offers = useIsTablet()
    ? [stelvo, vellara, cellaro, clubs]
    : [stelvo, cellaro, vellara, clubs];
  return (
    <TileGrid title={subscriptions}>
      {offers.map(({ eventName, image, route, title }) => (
        <TavirGridTile
          key={title}
          category={{ title, image: `images/subscriptions/${image}.jpg` }}
          backgroundColor="transparent"
          textColor="white"
          onTap={trackedTap({ eventName }, () => void rootNavigator.push(route, {}))}
        />
      ))}
    </TileGrid>
  );
}
