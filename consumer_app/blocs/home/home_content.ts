import type { HomeRules } from '../../model/home/home_rules';
import type { WebPromoData, WebPromoDataList } from '../../model/promos/web_promo_data';
import type { GroupDeal, NextCasePromo } from './home_promos';

/** What the home tab shows. */
export interface HomeContent {
  readonly rules: HomeRules;
  readonly nextCases: readonly NextCasePromo[];
  readonly groupDeal: GroupDeal | undefined;
  readonly webPromoList: WebPromoDataList | undefined;
  readonly webBanner: WebPromoData | undefined;
}

/** Newly loaded content, and what the tab has to do with it. */
export interface HomeFinds extends Partial<HomeContent> {
  /** The promotions are ready to be shown, from the first page on. */
  readonly beginsCarousel?: boolean;
  readonly changesCarousel?: boolean;
  /** All is there that the tab waits for. */
  readonly completesTab?: boolean;
}
