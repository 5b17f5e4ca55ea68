import type { TabArguments } from '../../blocs/events/bloc_bottom_navigation_event';
import type { Link } from '../../shared/link';
import { NotificationType } from './notification_type';
import { openAboveTabs } from './open_page';

/** A link to the shop's website, with functions that open the app's pages. Passed to the rules below. */
export interface WebsiteVisit {
  readonly link: Link;
  readonly isLiveBuild: boolean;
  follow(type: NotificationType, contentPath?: string): void;
  search(): void;
  openTab(path: string, tabArguments?: TabArguments): void;
}

/** The result of a rule. `undefined`: the link was handled, or must be ignored. */
type Outcome = undefined | void | 'only on the website' | 'unknown';

type Rule = (visit: WebsiteVisit, ...segments: (string | undefined)[]) => Outcome;

/** Returns the segment. Throws if the link's path has no such segment. */
function required(segment: string | undefined): string {
  if (segment === undefined) throw new Error('The link names nothing');
  return segment;
}

const listPages = ['index', 'type'];

const itemRule =
  (type: NotificationType): Rule =>
  (visit, url) =>
    listPages.includes(url ?? '') ? visit.search() : visit.follow(type, required(url));

const productRule = itemRule(NotificationType.product);
const makerRule = itemRule(NotificationType.maker);
const marketplaceRule: Rule = (visit) => visit.follow(NotificationType.marketplace);

const accountPages: Readonly<Record<string, () => void>> = {
  marketplacebids: () => openAboveTabs('orderHistory', { orderOption: 'marketplace' }),
  preorderhistory: () => openAboveTabs('orderHistory', { orderOption: 'preorders' }),
  profile: () => openAboveTabs('accountSettings', {}),
  sorvin: () => openAboveTabs('sorvinAccount', {}),
  communicationpreferences: () => openAboveTabs('communicationPreferences', {}),
  addresses: () => openAboveTabs('addresses', {}),
};

/**
 * The rules that open the app's page for a URL of the shop's website. Each key is the first segment of the URL's path.
 * The rule is called with the other segments.
 */
export const websiteRules: Readonly<Record<string, Rule>> = {
  home: (visit) => visit.openTab('/home'),
  search: (visit) => visit.search(),

  products: productRule,
  wines: productRule,
  beers: productRule,
  cases: productRule,
  producers: makerRule,
  winemakers: makerRule,
  marketplace: marketplaceRule,
  pitch: marketplaceRule,
  promo: (visit, name) => visit.follow(NotificationType.assortment, required(name)),
  stelvo(_, url = '') {
    if (url.trim() === '') return 'only on the website';
    openAboveTabs('stelvoProduct', { productUrl: url, eventPath: 'app_link' });
  },

  customer(visit, page) {
    if (page === 'cart') return visit.follow(NotificationType.basket);
    if (page === 'cards') return openAboveTabs('cards', {});
    return 'only on the website';
  },
  account(_, page) {
    if (page === undefined) return;
    if (!Object.hasOwn(accountPages, page)) return 'unknown';
    accountPages[page]?.();
  },
  content(visit, ...path) {
    const isBelow = (prefix: string) => `${path.join('/')}/`.startsWith(`${prefix}/`);
    if (isBelow('user/account/orders')) return openAboveTabs('orderHistory', {});
    if (!isBelow('wine-profile/account-profile')) return 'only on the website';
    visit.openTab('/account', { fullPath: 'tavirwines://account?tab=my_subscriptions' });
  },

  subscription({ isLiveBuild, link }, page) {
    const { subscriptionCode } = link.query;
    if (page !== 'next_case' || subscriptionCode === undefined) return;
    openAboveTabs(isLiveBuild ? 'nextSubscriptionCase' : 'subscription', { subscriptionCode });
  },
  'wine-cellaro': () => openAboveTabs('wineCellaro', {}),
  'wine-cellaro-quiz-results': () => openAboveTabs('wineCellaroQuizResults', {}),
  vellara: () => openAboveTabs('vellara', {}),

  taster(visit, sectionOrUser, page) {
    if (sectionOrUser === 'invite') return openAboveTabs('inviteFriends', {});
    if (sectionOrUser !== 'wall')
      return visit.follow(NotificationType.user, required(sectionOrUser));
    if (page === 'cards') return openAboveTabs('cards', {});
    visit.follow(NotificationType.tavirMe);
  },
  groups: (visit, url) => visit.follow(NotificationType.group, required(url)),
  wall(visit, page = '') {
    if (!page.includes('single_view')) return 'only on the website';
    const threadId = required(visit.link.query.threadId);
    if (!/^-?\d+$/.test(threadId)) return 'only on the website';
    visit.follow(NotificationType.thread, threadId);
  },
};
