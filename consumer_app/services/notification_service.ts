import type { TavirPushMessage } from '../model/tavir_push_message';
import { urlLauncher } from '../platform/url_launcher';
import { readLink, toWebUrl, withQueryValue } from '../shared/link';
import type { Link } from '../shared/link';
import { appPages } from '../shared/navigation/app_pages';
import { rootNavigator } from '../shared/navigation/page_navigator';
import type { PageNavigator } from '../shared/navigation/page_navigator';
import { TabHelper } from '../shared/navigation/tab_helper';
import { isOwnUrl, toSecureUrl } from './auth/environments';
import { AuthService } from './auth_service';
import { HeapService } from './heap_service';
import { NotificationType, notificationTypeOf } from './links/notification_type';
import { openContact } from './links/open_contact';
import { goToTab, selectTab } from './links/open_page';
import { targets } from './links/targets';
import { isPlainPage } from './links/link_action';
import { websiteRules } from './links/website_rules';
import type { WebsiteVisit } from './links/website_rules';

const appScheme = /^tavirwines:\/\//i;
const mostLinksInside = 5;

interface LinkOptions {
  /** Shows a link that nothing else in the app opens as a web page. */
  readonly openUnhandledInBrowser?: boolean;
  /** The stack from which the link is followed. Links to a tab close its pages. */
  readonly navigator?: PageNavigator;
  /**
   * The shop itself has sent the link. Anybody may have written any other one: in a text, on a web page or in another
   * app. What a link holds inside has the rights of the outer one.
   */
  readonly isFromShop?: boolean;
}

/**
 * The one router of the app: whatever names a place, a link from outside or in a text, a notification
 * or a promotion, is opened here. What a link says is data, and never steers a request.
 */
export class NotificationService {
  private static readonly shared = new NotificationService();
  private linksOnTheWay = 0;

  static instance(): NotificationService {
    return this.shared;
  }

  hasAction(code: number | undefined): boolean {
    const leadsNowhere = [NotificationType.message, NotificationType.unrecognised];
    return code !== undefined && !leadsNowhere.includes(notificationTypeOf(code));
  }

  async handlePushNotification({ alertTypeNum, urlString }: TavirPushMessage): Promise<void> {
    await this.handleNotification(notificationTypeOf(alertTypeNum), urlString);
  }

  /** Opens the target, and what `contentPath` names there: an item, a customer or, from the shop alone, an address. */
  async handleNotification(
    type: NotificationType,
    contentPath = '',
    options: Pick<LinkOptions, 'navigator'> = {},
  ): Promise<void> {
    if (type === NotificationType.externalBrowser) {
      const address = this.appendHashedId(contentPath);
      if (contentPath !== '' && (await urlLauncher.canOpen(address))) {
        await urlLauncher.open(address);
      }
    } else if (type === NotificationType.internalBrowser && isAppLink(contentPath)) {
      this.handleAppLink(contentPath, { ...options, isFromShop: true });
    } else targets[type](contentPath);
  }

  /** Whether the link was followed. A path alone is one of the website. */
  handleAppLink(url: string, options: LinkOptions = {}): boolean {
    // A link can hold another one, and that one the next. Thousands would freeze the app.
    if (this.linksOnTheWay === mostLinksInside) return true;
    HeapService.instance().track('handle_app_link', { properties: () => ({ url }) });
    this.linksOnTheWay += 1;
    try {
      return this.follow(fullAddressOf(url), options);
    } catch (error) {
      console.log('A link could not be followed', error);
      HeapService.instance().track('universal_link_failure', {
        properties: () => ({ url, error: String(error) }),
      });
      return false;
    } finally {
      this.linksOnTheWay -= 1;
    }
  }

  /** Opens a link that stands in a text: in the app when it is one of ours, and else outside. */
  async handleHttpLink(text: string, options: Pick<LinkOptions, 'navigator'> = {}): Promise<void> {
    if (/^mailto:/i.test(text)) return openContact(text);
    const address = /^https?:\/\//i.test(text) ? text : `https://${text}`;
    if (!readLink(address)) await appPages().showLinkError(text);
    else if (!this.handleAppLink(address, options)) await this.handleExternalUrl(address);
  }

  /** Hands an address to whatever the device opens it with. */
  async handleExternalUrl(url: string): Promise<void> {
    const address = this.appendHashedId(url);
    if (await urlLauncher.canOpen(url)) {
      HeapService.instance().track('open_in_external_browser', {
        properties: () => ({ url: address }),
      });
      if (await urlLauncher.open(address)) return;
    }
    await appPages().showLinkError(url);
  }

  /** Tells the retailer's own website who comes there. */
  appendHashedId(address: string): string {
    const session = AuthService.instance();
    const hashedId = session.customer?.hashedId;
    const full = toWebUrl(address);
    if (!hashedId || full === undefined || !session.urlBelongsToHost(full)) return address;
    return withQueryValue(toSecureUrl(full), 'hashedId', hashedId);
  }

  private follow(url: string, options: LinkOptions): boolean {
    const link = readLink(url);
    if (!link) throw new Error('This is no address');
    if (!isAppLink(url) && AuthService.instance().urlBelongsToHost(url)) {
      const outcome = this.visitWebsite(link, options);
      if (outcome !== 'only on the website') return outcome !== 'unknown';
    } else if (url.includes('content/redirect') && (isAppLink(url) || isOwnUrl(url))) {
      const { path } = link.query;
      if (path !== undefined) {
        this.followInner(toSecureUrl(fullAddressOf(path)), options);
        return true;
      }
    } else if (isAppLink(url)) {
      this.handleInternalLink(url, options);
      return true;
    }
    if (!options.openUnhandledInBrowser) return false;
    // A page of the website that wants more than to be shown can be a stranger's way into the app.
    if (options.isFromShop || !isOwnUrl(url)) this.openWebPage(url, options);
    else if (isPlainPage(url)) this.openWebPage(url, { isFromShop: true });
    return true;
  }

  private followInner(address: string, { isFromShop, navigator }: LinkOptions): void {
    const options = { isFromShop, navigator };
    if (!this.handleAppLink(address, options)) this.openWebPage(address, options);
  }

  private visitWebsite(link: Link, options: LinkOptions) {
    const [place = 'home', ...segments] = link.segments;
    if (!Object.hasOwn(websiteRules, place)) return 'only on the website';
    const visit: WebsiteVisit = {
      link,
      isLiveBuild: AuthService.instance().isLiveBuild,
      follow: (type, contentPath) => void this.handleNotification(type, contentPath),
      search: () => this.handleInternalLink(`search${link.path}?${link.queryText}`, options),
      openTab: (path, tabArguments) => goToTab(path, tabArguments, options.navigator),
    };
    return websiteRules[place]!(visit, ...segments);
  }

  /** Follows a link of the app's own scheme, most of which lead to a tab. */
  private handleInternalLink(url: string, options: LinkOptions): void {
    const fullPath = url.replace(appScheme, '');
    const link = readLink(`tavirwines:///${fullPath}`);
    if (!link) throw new Error('This is no path of the app');
    (options.navigator ?? rootNavigator).popToFirst();
    const { pushPath } = link.query;
    if (pushPath !== undefined) {
      this.followInner(AuthService.instance().websiteUrl(pushPath), options);
    }
    const isTab = TabHelper.navigationURLToTabItem(fullPath) !== undefined;
    if (isTab) selectTab(link.path.slice(1), { ...link.query, fullPath });
    else this.openWebPage(fullPath, options);
  }

  /** In the app only for the shop: a stranger's page could pass for the shop's there. */
  private openWebPage(text: string, { isFromShop }: LinkOptions): void {
    const address = toWebUrl(text);
    if (address === undefined) return;
    if (isFromShop) targets[NotificationType.internalBrowser](address);
    else void this.handleExternalUrl(address);
  }
}

const isAppLink = (url: string) => appScheme.test(url);

const fullAddressOf = (url: string) =>
  url.startsWith('/') ? AuthService.instance().websiteUrl(url) : url;
