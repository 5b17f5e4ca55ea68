import { webAddressOf } from '../../shared/link';
import { RouteService } from '../route_service';
import { NotificationType } from './notification_type';
import { linkedPages, openPage } from './open_page';

type Target = (contentPath: string) => void;

/** For targets that are nothing without a name. */
const named =
  (open: (name: string) => void): Target =>
  (contentPath) => {
    if (contentPath !== '') open(contentPath);
  };

const eventPath = 'redirect_from_url';
const nothing = () => {};

/** The page that each kind of target opens, given what the link or the notification names. */
export const targets: Readonly<
  Record<Exclude<NotificationType, NotificationType.externalBrowser>, Target>
> = {
  [NotificationType.basket]: () => openPage(linkedPages().basket, { showAppBar: true }),
  [NotificationType.product]: named((url) =>
    RouteService.instance().routeToProductDetail(url, eventPath, true),
  ),
  [NotificationType.productCase]: named((url) =>
    RouteService.instance().routeToCaseDetail(url, eventPath),
  ),
  [NotificationType.maker]: named((winemakerUrl) =>
    openPage(linkedPages().winemaker, { winemakerUrl }),
  ),
  [NotificationType.assortment]: named((contentPath) =>
    openPage(linkedPages().promo, { contentPath }),
  ),
  [NotificationType.marketplace]: () => openPage(linkedPages().marketplace, {}),

  [NotificationType.tavirMe]: () => openPage(linkedPages().accountSettings, {}),
  [NotificationType.user]: named((urlString) =>
    openPage(linkedPages().publicProfile, { urlString }),
  ),
  [NotificationType.group]: named((urlString) => openPage(linkedPages().group, { urlString })),
  [NotificationType.thread]: named((id) => {
    if (/^-?\d+$/.test(id)) openPage(linkedPages().replies, { postId: Number(id) });
  }),

  [NotificationType.internalBrowser]: named((text) => {
    const address = webAddressOf(text);
    if (address !== undefined) openPage(linkedPages().web, { address });
  }),
  [NotificationType.message]: nothing,
  [NotificationType.unrecognised]: nothing,
};
