import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { Closable, PageRoute } from './page_route';

type NoArguments = object;
type OfItem = { urlString: string };

/**
 * The pages that links, notifications and promotions lead to, besides those of products. A new one joins
 * `routes/linked_routes.ts`, and its address `services/links/website_rules.ts` and, so that phones open it in the app,
 * `shared/website_paths.json`. When notifications lead to it, it has a type in `notification_type.ts` and a target in
 * `targets.ts`.
 */
export interface LinkedPages {
  readonly web: PageRoute<{ address: string; title?: string; pageName?: string } & Closable>;
  readonly promo: PageRoute<{ contentPath: string }>;
  readonly basket: PageRoute<{ showAppBar?: boolean }>;
  readonly marketplace: PageRoute<{ pitchId?: number }>;
  readonly winemaker: PageRoute<{ winemakerUrl: string }>;
  readonly stelvoProduct: PageRoute<{ productUrl: string; eventPath: string }>;

  readonly accountSettings: PageRoute<NoArguments>;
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
  readonly wineCellaro: PageRoute<NoArguments>;
  readonly wineCellaroQuizResults: PageRoute<Closable<boolean>>;
  readonly vellara: PageRoute<NoArguments>;

  readonly inviteFriends: PageRoute<NoArguments>;
  readonly publicProfile: PageRoute<OfItem>;
  readonly group: PageRoute<OfItem>;
  readonly replies: PageRoute<{ postId: number } & Closable>;
}
