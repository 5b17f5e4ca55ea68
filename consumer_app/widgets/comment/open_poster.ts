import type { WallPost } from '../../model/wall_posts/wall_post';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { linkedRoutes } from '../../routes/linked_routes';
import { RouteService } from '../../services/route_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';

const openCustomer = (urlString: string) =>
  void rootNavigator.push(linkedRoutes.publicProfile, { urlString });

const openWinemaker = (winemakerUrl: string) =>
  void rootNavigator.push(linkedRoutes.winemaker, { winemakerUrl });

/** Opens the profile of a post's author. */
export function openPoster({
  posterAccountType,
  posterUrl = '',
}: Pick<WallPost, 'posterAccountType' | 'posterUrl'>): void {
  if (posterAccountType === 'Winemaker') openWinemaker(posterUrl);
  else openCustomer(posterUrl);
}

/**
 * Returns a function that opens the page to which the post's wall belongs, or `undefined` if the app has no page for
 * it.
 */
export function openWallOf({ urlString = '', wallPostType }: WallPost): (() => void) | undefined {
  switch (wallPostType) {
    case WallPostType.customer:
      return () => openCustomer(urlString);
    case WallPostType.group:
      return () => void rootNavigator.push(linkedRoutes.group, { urlString });
    case WallPostType.maker:
      return () => openWinemaker(urlString);
    case WallPostType.product:
      return () => RouteService.instance().routeToProductDetail(urlString, 'wall_poster', true);
    case WallPostType.pitch:
      return () =>
        void rootNavigator.push(linkedRoutes.marketplace, { pitchId: Number(urlString) });
    default:
      return undefined;
  }
}
