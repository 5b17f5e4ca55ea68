import { toWebUrl } from '../../shared/link';
import { RouteService } from '../route_service';
import { NotificationType } from './notification_type';
import { openAboveTabs } from './open_page';

type Target = (contentPath: string) => void;

/**
 * Returns a target that passes the `contentPath` of a link to `open`, for example to open a product's page. If the link
 * has no `contentPath`, the target does nothing.
 */
const withContentPath =
  (open: (name: string) => void): Target =>
  (contentPath) => {
    if (contentPath !== '') open(contentPath);
  };

const eventPath = 'redirect_from_url';
const ignore = () => {};

/**
 * The functions that open the page for each type of target that has one. `contentPath` names the item, such as a
 * product, or is a URL.
 */
export const targets: Readonly<
  Record<Exclude<NotificationType, NotificationType.externalBrowser>, Target>
> = {
  [NotificationType.basket]: () => openAboveTabs('basket', { showAppBar: true }),
  [NotificationType.product]: withContentPath((url) =>
    RouteService.instance().routeToProductDetail(url, eventPath, true),
  ),
  [NotificationType.productCase]: withContentPath((url) =>
    RouteService.instance().routeToCaseDetail(url, eventPath),
  ),
  [NotificationType.maker]: withContentPath((winemakerUrl) =>
    openAboveTabs('winemaker', { winemakerUrl }),
  ),
  [NotificationType.assortment]: withContentPath((contentPath) =>
    openAboveTabs('promo', { contentPath }),
  ),
  [NotificationType.marketplace]: () => openAboveTabs('marketplace', {}),

  [NotificationType.tavirMe]: () => openAboveTabs('accountSettings', {}),
  [NotificationType.user]: withContentPath((urlString) =>
    openAboveTabs('publicProfile', { urlString }),
  ),
  [NotificationType.group]: withContentPath((urlString) => openAboveTabs('group', { urlString })),
  [NotificationType.thread]: withContentPath((id) => {
    if (/^-?\d+$/.test(id)) openAboveTabs('replies', { postId: Number(id) });
  }),

  [NotificationType.internalBrowser]: withContentPath((text) => {
    const url = toWebUrl(text);
    if (url !== undefined) openAboveTabs('web', { url });
  }),
  [NotificationType.message]: ignore,
  [NotificationType.unrecognised]: ignore,
};
