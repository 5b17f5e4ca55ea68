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

/** Newly loaded content of the home tab, and how the tab must change to show it. */
export interface HomeUpdate extends Partial<HomeContent> {
  /**
   * Set for the first promotions after a refresh. The tab then shows a new carousel, instead of adding pages to the
   * current one.
   */
  readonly beginsCarousel?: boolean;
  readonly changesCarousel?: boolean;
  /** Set once all content has loaded or failed, except for the group deal, for which the tab doesn't wait. */
  readonly completesTab?: boolean;
}
