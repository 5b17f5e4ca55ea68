import type { LinkedPages } from '../shared/navigation/linked_pages';
import { pageRoute } from '../shared/navigation/page_route';
import { accountRoutes } from './account_routes';
import { addressRoutes } from './address_routes';
import { basketRoutes } from './basket_routes';
import { cardRoutes } from './card_routes';
import { friendsRoutes } from './friends_routes';
import { groupRoutes } from './group_routes';
import { makerRoutes } from './maker_routes';
import { orderRoutes } from './order_routes';
import { peopleRoutes } from './people_routes';
import { reservationRoutes } from './reservation_routes';
import { signupRoutes } from './signup_routes';
import { subscriptionRoutes } from './subscription_routes';
import { wallRoutes } from './wall_routes';

/** The pages that links and notifications can open. */
export const linkedRoutes: LinkedPages = {
  web: pageRoute('web', async () => (await import('../pages/web_page')).WebPage),
  promo: pageRoute('promo', async () => (await import('../pages/promo_page')).PromoPage),
  basket: basketRoutes.basket,
  marketplace: pageRoute(
    'marketplace',
    async () => (await import('../pages/marketplace_detail_page')).MarketplaceDetailPage,
  ),
  winemaker: makerRoutes.winemaker,
  stelvoProduct: reservationRoutes.stelvoProduct,

  accountSettings: accountRoutes.settings,
  sorvinAccount: pageRoute(
    'sorvin_account',
    async () => (await import('../pages/sorvin_account_page')).SorvinAccountPage,
  ),
  communicationPreferences: accountRoutes.communicationPreferences,
  addresses: addressRoutes.myAddresses,
  cards: cardRoutes.myCards,
  orderHistory: orderRoutes.orderHistory,

  nextSubscriptionCase: subscriptionRoutes.nextCase,
  subscription: subscriptionRoutes.subscription,
  wineCellaro: signupRoutes.wineCellaro,
  wineCellaroQuizResults: signupRoutes.wineCellaroQuizResults,
  vellara: signupRoutes.vellara,

  inviteFriends: friendsRoutes.inviteFriends,
  publicProfile: peopleRoutes.publicProfile,
  group: groupRoutes.group,
  replies: wallRoutes.replies,
};
