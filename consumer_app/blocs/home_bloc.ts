import { WebPromoDataList } from '../model/promos/web_promo_data';
import type { WebPromoData } from '../model/promos/web_promo_data';
import { merge } from '../shared/merge';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { HomeEventFetchPromo } from './events/bloc_home_event';
import { findWebBanner, findWebPromotions } from './home/web_promotions';
import { HomeState } from './states/bloc_home_state';

/**
 * What the home tab promotes. Views read the fields, each of which keeps its value until a refresh has
 * found another.
 */
export class HomeBloc extends BlocEventStateBase<HomeEventFetchPromo, HomeState> {
  static readonly instance = singleton('customer', () => new HomeBloc());

  /** None until it is known what there is. */
  webPromoList: WebPromoDataList | undefined;
  webBanner: WebPromoData | undefined;
  private latestRefresh = 0;

  protected async *eventHandler(event: HomeEventFetchPromo): AsyncGenerator<HomeState> {
    const refresh = ++this.latestRefresh;
    yield new HomeState({ isFetching: true });
    const caller = { event, bloc: this };
    // Another part of the tab is found by a function of its own, which joins these.
    for await (const finds of merge([findWebPromotions(caller), findWebBanner(caller)])) {
      if (refresh !== this.latestRefresh) return;
      Object.assign(this, finds);
      yield new HomeState({ isFetching: true });
    }
    if (refresh !== this.latestRefresh) return;
    this.webPromoList ??= new WebPromoDataList([]);
    yield new HomeState({ isLoaded: true });
  }

  protected override failureState(): HomeState {
    return new HomeState({ hasNetworkFailure: true });
  }
}
