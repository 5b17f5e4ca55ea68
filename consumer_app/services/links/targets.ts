import { toWebUrl } from '../../shared/link';
import { RouteService } from '../route_service';
import { NotificationType } from './notification_type';
import { openAboveTabs } from './open_page';

type Target = (contentPath: string) => void;

/**
 * Returns a target that passes the `contentPath` of a link to `open`, for example to open a product's page. If the link
 * has no `contentPath`, the target does nothing.
 */
const named =
  (open: (name: string) => void): Target =>
  (contentPath) => {
    if (contentPath !== '') open(contentPath);
  };

const eventPath = 'redirect_from_url';
const nothing = () => {};

/** Opens the page for each type of target. `contentPath` names the item, such as a product. */
export const targets: Readonly<
  Record<Exclude<NotificationType, NotificationType.externalBrowser>, Target>
> = {
  [NotificationType.basket]: () => openAboveTabs('basket', { showAppBar: true }),
  [NotificationType.product]: named((url) =>
    RouteService.instance().routeToProductDetail(url, eventPath, true),
  ),
  [NotificationType.productCase]: named((url) =>
    RouteService.instance().routeToCaseDetail(url, eventPath),
  ),
  [NotificationType.maker]: named((winemakerUrl) => openAboveTabs('winemaker', { winemakerUrl })),
  [NotificationType.assortment]: named((contentPath) => openAboveTabs('promo', { contentPath })),
  [NotificationType.marketplace]: () => openAboveTabs('marketplace', {}),

  [NotificationType.tavirMe]: () => openAboveTabs('accountSettings', {}),
  [NotificationType.user]: named((urlString) => openAboveTabs('publicProfile', { urlString })),
  [NotificationType.group]: named((urlString) => openAboveTabs('group', { urlString })),
  [NotificationType.thread]: named((id) => {
    if (/^-?\d+$/.test(id)) openAboveTabs('replies', { postId: Number(id) });
  }),

  [NotificationType.internalBrowser]: named((text) => {
    const url = toWebUrl(text);
    if (url !== undefined) openAboveTabs('web', { url });
  }),
  [NotificationType.message]: nothing,
  [NotificationType.unrecognised]: nothing,
};
