import type { HomeRules } from '../../model/home/home_rules';
import type { WebPromoData, WebPromoDataList } from '../../model/promos/web_promo_data';
import type { GroupDeal, NextCasePromo } from './home_promos';

/** Everything that `HomeBloc` loads, except for the free samples, which are in `FreeBottleBloc`. */
export interface HomeContent {
  readonly rules: HomeRules;
  readonly nextCases: readonly NextCasePromo[];
  readonly groupDeal: GroupDeal | undefined;
  readonly webPromoList: WebPromoDataList | undefined;
  readonly webBanner: WebPromoData | undefined;
}

/** Newly loaded content, and how the home tab has to update. */
export interface HomeUpdate extends Partial<HomeContent> {
  /** Set to show the carousel from its first page. */
  readonly beginsCarousel?: boolean;
  readonly changesCarousel?: boolean;
  /** Set when everything that the tab waits for has loaded or failed. */
  readonly completesTab?: boolean;
}
