import type { Maker } from '../model/product/maker';
import { MakerService } from '../services/maker_service';
import { SubscriptionService } from '../services/subscription_service';
import { Answers } from './pieces/answers';
import { BlocEventStateBase } from './bloc_event_state_base';
import { WinemakerDetailEventFetch } from './events/bloc_winemaker_detail_event';
import type {
  WinemakerDetailEvent,
  WinemakerDetailEventFollow,
} from './events/bloc_winemaker_detail_event';
import { WinemakerDetailState } from './states/bloc_winemaker_detail_state';
import { FollowedMakers } from './winemaker/followed_makers';

/** The winemaker of one page. Whether the customer follows them stands in `FollowedMakers`. */
export class WinemakerDetailBloc extends BlocEventStateBase<
  WinemakerDetailEvent,
  WinemakerDetailState
> {
  protected override readonly outlivesPage = (event: WinemakerDetailEvent) =>
    !(event instanceof WinemakerDetailEventFetch);
  /** Stays until a newer one is there. */
  maker: Maker | undefined;
  private readonly loads = new Answers();
  private readonly followed = FollowedMakers.instance();

  protected async *eventHandler(event: WinemakerDetailEvent) {
    if (event instanceof WinemakerDetailEventFetch) yield* this.fetch(event);
    else yield* this.follow(event);
  }

  protected override failureState(): WinemakerDetailState {
    return new WinemakerDetailState({ hasNetworkFailure: !this.maker });
  }

  private async *follow(event: WinemakerDetailEventFollow) {
    const { isFollowed, maker } = event;
    const { urlString = '' } = maker;
    const { followed } = this;
    yield* followed.press(
      urlString,
      isFollowed,
      { event, bloc: this },
      () =>
        new WinemakerDetailState({
          isUpdatingFollowStatus: followed.choiceFor(urlString).isSaving,
        }),
    );
  }

  private async *fetch(event: WinemakerDetailEventFetch) {
    const load = this.loads.begin();
    const { followed } = this;
    const begun = followed.begin();
    const caller = { event, bloc: this };
    const { loadProducts, winemakerUrl } = event;
    const loading = MakerService.instance().fetchMaker(winemakerUrl, loadProducts, caller);
    yield new WinemakerDetailState({ isFetching: true });
    const maker = await loading;
    if (!maker) {
      if (load.isLatest()) yield this.failureState();
      return;
    }
    if (!load.keep()) return;
    followed.hold(maker.urlString ?? '', maker.iFollowThisMaker ?? false, begun);
    this.maker = maker;
    yield new WinemakerDetailState();

    // Only now: the page need not wait for the offers to have these wines put aside.
    const products = maker.activeProducts?.filter((product) => product !== undefined) ?? [];
    if (products.length === 0) return;
    await SubscriptionService.instance().appendSubscriptionsToProducts(products, caller);
    yield new WinemakerDetailState();
  }
}
