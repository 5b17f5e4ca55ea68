import type { TavirPushMessage } from '../model/tavir_push_message';
import { urlLauncher } from '../platform/url_launcher';
import { parseLink, toWebUrl, withQueryValue } from '../shared/link';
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
const maxNestedLinks = 5;

interface LinkOptions {
  /** Set if the link may open as a web page when the app has no page for it. */
  readonly openUnhandledInBrowser?: boolean;
  /**
   * The navigator that contains the page with the link. Links to a tab close all pages of this navigator except the
   * first.
   */
  readonly navigator?: PageNavigator;
  /**
   * Set only if the shop itself has sent the link. All other links are untrusted: anybody can write them in a post, on
   * a web page or in another app. A link inside another link is trusted if the outer one is.
   */
  readonly isFromShop?: boolean;
}

/**
 * Opens the right page for links, notifications and promotions. Untrusted links may only open pages, and must never
 * change anything, such as the basket.
 */
export class NotificationService {
  private static readonly shared = new NotificationService();
  private nestingDepth = 0;

  static instance(): NotificationService {
    return this.shared;
  }

  hasAction(code: number | undefined): boolean {
    const typesWithoutTarget = [NotificationType.message, NotificationType.unrecognised];
    return code !== undefined && !typesWithoutTarget.includes(notificationTypeOf(code));
  }

  async handlePushNotification({ alertTypeNum, urlString }: TavirPushMessage): Promise<void> {
    await this.handleNotification(notificationTypeOf(alertTypeNum), urlString);
  }

  /**
   * Opens the page for this type of notification or link. `contentPath` names the item or the customer to show, or is a
   * URL. Only pass URLs that the shop has sent.
   */
  async handleNotification(
    type: NotificationType,
    contentPath = '',
    options: Pick<LinkOptions, 'navigator'> = {},
  ): Promise<void> {
    if (type === NotificationType.externalBrowser) {
      const url = this.appendHashedId(contentPath);
      if (contentPath !== '' && (await urlLauncher.canOpen(url))) {
        await urlLauncher.open(url);
      }
    } else if (type === NotificationType.internalBrowser && isAppLink(contentPath)) {
      this.handleAppLink(contentPath, { ...options, isFromShop: true });
    } else targets[type](contentPath);
  }

  /** Returns true if the link was handled. A path without a host belongs to the retailer's website. */
  handleAppLink(url: string, options: LinkOptions = {}): boolean {
    // Ignore a link that is nested too deeply in the queries of other links: thousands of levels would freeze the app.
    if (this.nestingDepth === maxNestedLinks) return true;
    HeapService.instance().track('handle_app_link', { properties: () => ({ url }) });
    this.nestingDepth += 1;
    try {
      return this.follow(fullUrlOf(url), options);
    } catch (error) {
      console.log('A link could not be followed', error);
      HeapService.instance().track('universal_link_failure', {
        properties: () => ({ url, error: String(error) }),
      });
      return false;
    } finally {
      this.nestingDepth -= 1;
    }
  }

  /** Opens a link to an email address or a URL. If the app doesn't handle the URL, opens it outside of the app. */
  async handleHttpLink(text: string, options: Pick<LinkOptions, 'navigator'> = {}): Promise<void> {
    if (/^mailto:/i.test(text)) return openContact(text);
    const url = /^https?:\/\//i.test(text) ? text : `https://${text}`;
    if (!parseLink(url)) await appPages().showLinkError(text);
    else if (!this.handleAppLink(url, options)) await this.handleExternalUrl(url);
  }

  /** Opens a URL outside of the app, such as in the browser. */
  async handleExternalUrl(url: string): Promise<void> {
    const urlWithId = this.appendHashedId(url);
    if (await urlLauncher.canOpen(url)) {
      HeapService.instance().track('open_in_external_browser', {
        properties: () => ({ url: urlWithId }),
      });
      if (await urlLauncher.open(urlWithId)) return;
    }
    await appPages().showLinkError(url);
  }

  /** Adds the customer's hashed id to URLs of the retailer's website, so that the website recognises the customer. */
  appendHashedId(url: string): string {
    const session = AuthService.instance();
    const hashedId = session.customer?.hashedId;
    const fullUrl = toWebUrl(url);
    if (!hashedId || fullUrl === undefined || !session.urlBelongsToHost(fullUrl)) return url;
    return withQueryValue(toSecureUrl(fullUrl), 'hashedId', hashedId);
  }

  private follow(url: string, options: LinkOptions): boolean {
    const link = parseLink(url);
    if (!link) throw new Error('This is no address');
    if (!isAppLink(url) && AuthService.instance().urlBelongsToHost(url)) {
      const outcome = this.visitWebsite(link, options);
      if (outcome !== 'only on the website') return outcome !== 'unknown';
    } else if (url.includes('content/redirect') && (isAppLink(url) || isOwnUrl(url))) {
      const { path } = link.query;
      if (path !== undefined) {
        this.followNestedLink(toSecureUrl(fullUrlOf(path)), options);
        return true;
      }
    } else if (isAppLink(url)) {
      this.handleInternalLink(url, options);
      return true;
    }
    if (!options.openUnhandledInBrowser) return false;
    // Ignore untrusted links to the shop's website that do more than open a page, such as redirect to another site.
    if (options.isFromShop || !isOwnUrl(url)) this.openWebPage(url, options);
    else if (isPlainPage(url)) this.openWebPage(url, { isFromShop: true });
    return true;
  }

  private followNestedLink(url: string, { isFromShop, navigator }: LinkOptions): void {
    const options = { isFromShop, navigator };
    if (!this.handleAppLink(url, options)) this.openWebPage(url, options);
  }

  private visitWebsite(link: Link, options: LinkOptions) {
    const [section = 'home', ...segments] = link.segments;
    if (!Object.hasOwn(websiteRules, section)) return 'only on the website';
    const visit: WebsiteVisit = {
      link,
      isLiveBuild: AuthService.instance().isLiveBuild,
      follow: (type, contentPath) => void this.handleNotification(type, contentPath),
      search: () => this.handleInternalLink(`search${link.path}?${link.queryText}`, options),
      openTab: (path, tabArguments) => goToTab(path, tabArguments, options.navigator),
    };
    return websiteRules[section]!(visit, ...segments);
  }

  /** Follows a "tavirwines:" link, with or without this scheme. Most of these links lead to a tab. */
  private handleInternalLink(url: string, options: LinkOptions): void {
    const fullPath = url.replace(appScheme, '');
    const link = parseLink(`tavirwines:///${fullPath}`);
    if (!link) throw new Error('This is no path of the app');
    (options.navigator ?? rootNavigator).popToFirst();
    const { pushPath } = link.query;
    if (pushPath !== undefined) {
      this.followNestedLink(AuthService.instance().websiteUrl(pushPath), options);
    }
    const isTab = TabHelper.navigationURLToTabItem(fullPath) !== undefined;
    if (isTab) selectTab(link.path.slice(1), { ...link.query, fullPath });
    else this.openWebPage(fullPath, options);
  }

  /**
   * Opens a web page inside the app if `isFromShop` is set. Opens all other pages in the browser: inside the app, they
   * could look like the shop's own.
   */
  private openWebPage(text: string, { isFromShop }: LinkOptions): void {
    const url = toWebUrl(text);
    if (url === undefined) return;
    if (isFromShop) targets[NotificationType.internalBrowser](url);
    else void this.handleExternalUrl(url);
  }
}

const isAppLink = (url: string) => appScheme.test(url);

const fullUrlOf = (url: string) =>
  url.startsWith('/') ? AuthService.instance().websiteUrl(url) : url;
