import type { TavirPushMessage } from '../model/tavir_push_message';
import { appPages } from '../shared/navigation/app_pages';
import { BottomNavigationBloc } from '../blocs/bottom_navigation_bloc';
import { BottomNavigationEventNavigate } from '../blocs/events/bloc_bottom_navigation_event';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { urlLauncher } from '../platform/url_launcher';
import { TabHelper } from '../tab_helper';
import { AuthService } from './auth_service';
import { HeapService } from './heap_service';

/** Where a link or a notification can lead. */
export enum NotificationType {
  message = 'NotificationType.message',
  user = 'NotificationType.user',
  tavirMe = 'NotificationType.tavirMe',
  basket = 'NotificationType.basket',
  maker = 'NotificationType.maker',
  product = 'NotificationType.product',
  group = 'NotificationType.group',
  productCase = 'NotificationType.productCase',
  externalBrowser = 'NotificationType.externalBrowser',
  internalBrowser = 'NotificationType.internalBrowser',
  marketplace = 'NotificationType.marketplace',
  assortment = 'NotificationType.assortment',
  thread = 'NotificationType.thread',
  unrecognised = 'NotificationType.unrecognised',
}

const typesByCode = new Map([
  [0, NotificationType.message],
  [1, NotificationType.user],
  [2, NotificationType.tavirMe],
  [3, NotificationType.basket],
  [4, NotificationType.maker],
  [5, NotificationType.product],
  [6, NotificationType.group],
  [8, NotificationType.productCase],
  [9, NotificationType.externalBrowser],
  [10, NotificationType.internalBrowser],
  [11, NotificationType.marketplace],
  [12, NotificationType.assortment],
]);

const leadNowhere = [NotificationType.message, NotificationType.unrecognised];

const typeOf = (code: number) => typesByCode.get(code) ?? NotificationType.unrecognised;

/** Opens what links and notifications lead to. */
export class NotificationService {
  private static readonly shared = new NotificationService();

  static instance(): NotificationService {
    return this.shared;
  }

  hasAction(code: number | undefined): boolean {
    return code !== undefined && !leadNowhere.includes(typeOf(code));
  }

  async handlePushNotification(message: TavirPushMessage): Promise<void> {
    await this.handleNotification(typeOf(message.alertTypeNum));
  }

  async handleNotification(type: NotificationType): Promise<void> {
    if (leadNowhere.includes(type)) return;
    void rootNavigator.push(appPages().notAvailable, {});
  }

  /** False when the link is none of ours. */
  handleAppLink(link: string): boolean {
    HeapService.instance().track('handle_app_link', { properties: () => ({ url: link }) });
    const isOwn = link.startsWith('tavirwines://') || AuthService.instance().urlBelongsToHost(link);
    if (!isOwn) return false;
    const path = link.replace(/^[a-z]+:\/\//i, '').replace(/[?#].*$/, '');
    const isTab = TabHelper.navigationURLToTabItem(path) !== undefined;
    if (isTab) BottomNavigationBloc.instance().emitEvent(new BottomNavigationEventNavigate([path]));
    else void rootNavigator.push(appPages().notAvailable, {});
    return true;
  }

  /** Opens a link that stands in a text: in the app when it is one of ours, and else outside. */
  async handleHttpLink(link: string): Promise<void> {
    const address = /^https?:\/\//.test(link) ? link : `https://${link}`;
    if (this.handleAppLink(address)) return;
    if (await urlLauncher.canOpen(address)) {
      HeapService.instance().track('open_in_external_browser', {
        properties: () => ({ url: address }),
      });
      await urlLauncher.open(address);
    } else {
      await appPages().showLinkError(address);
    }
  }
}
