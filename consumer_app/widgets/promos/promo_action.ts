import type { WebPromoData } from '../../model/promos/web_promo_data';
import { NotificationType } from '../../services/links/notification_type';
import { selectTab } from '../../services/links/open_page';
import { NotificationService } from '../../services/notification_service';
import { parseLink } from '../../shared/link';
import type { PageNavigator } from '../../shared/navigation/page_navigator';

/** Opens the target of a promotion: a tab, a page of the app or a website. */
export function handleButtonAction(promo: WebPromoData, navigator: PageNavigator): void {
  const { asURL, contentUrl, forceBrowserOpen, internalWebView } = promo;
  if (contentUrl === undefined) return;
  if (!asURL) {
    selectTab(contentUrl);
    return;
  }
  if (!parseLink(contentUrl)) return;
  const service = NotificationService.instance();
  const openInApp = () => service.handleAppLink(contentUrl, { navigator, isFromShop: true });
  if (!forceBrowserOpen && openInApp()) return;
  const staysInApp = internalWebView || forceBrowserOpen === false;
  const { externalBrowser, internalBrowser } = NotificationType;
  void service.handleNotification(staysInApp ? internalBrowser : externalBrowser, contentUrl);
}
