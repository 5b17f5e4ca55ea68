import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { Closable, PageRoute } from './page_route';

type NoArguments = object;
type OfItem = { urlString: string };

/**
 * The pages that links, notifications and promotions can open, besides those of products. To add a page:
 * - Add it to `routes/linked_routes.ts`.
 * - Add its path to `services/links/website_rules.ts` and to `shared/website_paths.json`. Phones open the app only for
 *   website links with these paths.
 * - If notifications open the page, also add a type to `notification_type.ts` and a target to `targets.ts`.
 */
export interface LinkedPages {
  readonly web: PageRoute<{ url: string; title?: string; pageName?: string } & Closable>;
  readonly promo: PageRoute<{ contentPath: string }>;
  readonly basket: PageRoute<{ showAppBar?: boolean }>;
  /** The page about group deals. The back end calls a deal a pitch. */
  readonly marketplace: PageRoute<{ pitchId?: number }>;
  readonly winemaker: PageRoute<{ winemakerUrl: string }>;
  /**
   * The page on which customers reserve each new vintage of a wine, or the cases of a club. The shop calls this Stelvo.
   */
  readonly stelvoProduct: PageRoute<{ productUrl: string; eventPath: string }>;

  readonly accountSettings: PageRoute<NoArguments>;
  /** The account of a member. The shop calls members Sorvins. */
  readonly sorvinAccount: PageRoute<NoArguments>;
  readonly communicationPreferences: PageRoute<NoArguments>;
  readonly addresses: PageRoute<NoArguments>;
  readonly cards: PageRoute<NoArguments>;
  readonly orderHistory: PageRoute<{ orderOption?: 'marketplace' | 'preorders' }>;

  readonly nextSubscriptionCase: PageRoute<{
    customerSubscription?: CustomerSubscription;
    subscriptionCode?: string;
    subscriptionId?: number | undefined;
  }>;
  readonly subscription: PageRoute<{ subscriptionCode?: string }>;
  /** The sign-up page of the subscription Wine Cellaro. */
  readonly wineCellaro: PageRoute<NoArguments>;
  readonly wineCellaroQuizResults: PageRoute<Closable<boolean>>;
  /** The sign-up page of the subscription Vellara. */
  readonly vellara: PageRoute<NoArguments>;

  readonly inviteFriends: PageRoute<NoArguments>;
  readonly publicProfile: PageRoute<OfItem>;
  readonly group: PageRoute<OfItem>;
  readonly replies: PageRoute<{ postId: number } & Closable>;
}
