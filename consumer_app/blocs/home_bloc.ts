import { HomeRules } from '../model/home/home_rules';
import type { WebPromoData, WebPromoDataList } from '../model/promos/web_promo_data';
import { merge } from '../shared/merge';
import { patiently } from '../shared/patiently';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import type { HomeEventFetchPromo } from './events/bloc_home_event';
import { HomePromo, inPlace } from './home/home_promos';
import type { PromoEntry } from './home/home_promos';
import { findRules } from './home/rules';
import { findWebBanner, findWebPromotions } from './home/web_promotions';
import type { HomeFinds } from './home/web_promotions';
import { HomeState } from './states/bloc_home_state';

/** One request that hangs must not hide every promotion. */
const patience = 5_000;

/**
 * What the home tab promotes. Views read the fields, each of which keeps its value until a refresh has
 * found another.
 */
export class HomeBloc extends BlocEventStateBase<HomeEventFetchPromo, HomeState> {
  static readonly instance = singleton('customer', () => new HomeBloc());

  rules = new HomeRules();
  /** The carousel, from the first page to the last. None until it is known what there is. */
  promos: readonly PromoEntry[] | undefined;
  webPromoList: WebPromoDataList | undefined;
  webBanner: WebPromoData | undefined;
  private latestRefresh = 0;

  protected async *eventHandler(event: HomeEventFetchPromo): AsyncGenerator<HomeState> {
    const refresh = ++this.latestRefresh;
    yield new HomeState({ isFetching: true });
    const caller = { event, bloc: this };
    // Another part of the tab is found by a function of its own, which joins these.
    const finds = merge([
      this.findPromos(caller),
      findWebBanner(caller),
      findRules(caller, this.rules),
    ]);
    for await (const found of finds) {
      if (refresh !== this.latestRefresh) return;
      Object.assign(this, found);
      yield new HomeState({ isFetching: true });
    }
    if (refresh !== this.latestRefresh) return;
    this.promos ??= [];
    yield new HomeState({ isLoaded: true });
  }

  protected override failureState(): HomeState {
    return new HomeState({ hasNetworkFailure: true });
  }

  /** The whole carousel in its order. What comes too late for that joins behind. */
  private async *findPromos(caller: Caller): AsyncGenerator<HomeFinds> {
    let shown: readonly PromoEntry[] = [];
    for await (const finds of patiently(merge([findWebPromotions(caller)]), patience)) {
      const found: HomeFinds = Object.assign({}, ...finds);
      shown = inPlace(shown, this.entriesOf(found));
      yield { ...found, promos: shown };
    }
  }

  private entriesOf({ webPromoList = this.webPromoList }: HomeFinds): PromoEntry[] {
    return (webPromoList?.promos ?? []).map((item) => ({ kind: HomePromo.web, item }));
  }
}
