import type { Maker } from '../model/product/maker';
import type { Product } from '../model/product/product';
import { MakerService } from '../services/maker_service';
import { SubscriptionService } from '../services/subscription_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import { WinemakerDetailEventFetch } from './events/bloc_winemaker_detail_event';
import type {
  WinemakerDetailEvent,
  WinemakerDetailEventFollow,
} from './events/bloc_winemaker_detail_event';
import { Loadable } from './pieces/loadable';
import { FollowedMakers } from './winemaker/followed_makers';
import { definedItems } from '../shared/defined_items';

/**
 * Loads the winemaker of one page, and follows or unfollows them. Read from `FollowedMakers` whether the customer
 * follows a winemaker.
 */
export class WinemakerDetailBloc extends BlocEventStateBase<WinemakerDetailEvent, FieldsChanged> {
  protected override readonly outlivesPage = (event: WinemakerDetailEvent) =>
    !(event instanceof WinemakerDetailEventFetch);
  readonly maker = new Loadable<Maker>();
  private readonly followedMakers = FollowedMakers.instance();

  protected async *eventHandler(event: WinemakerDetailEvent) {
    if (event instanceof WinemakerDetailEventFetch) yield* this.fetch(event);
    else yield* this.follow(event);
  }

  protected override failureState(): FieldsChanged {
    return new FieldsChanged();
  }

  private async *follow(event: WinemakerDetailEventFollow) {
    const { isFollowed, maker } = event;
    const caller = { event, bloc: this };
    yield* this.followedMakers.changeUnlessSaving(
      maker.urlString ?? '',
      isFollowed,
      caller,
      () => new FieldsChanged(),
    );
  }

  private async *fetch(event: WinemakerDetailEventFetch) {
    const caller = { event, bloc: this };
    const { loadProducts, winemakerUrl } = event;
    let products: Product[] = [];
    yield* this.maker.load(
      () =>
        this.followedMakers.read(
          () => MakerService.instance().fetchMaker(winemakerUrl, loadProducts, caller),
          (maker) => [maker],
        ),
      () => new FieldsChanged(),
      ({ activeProducts }) => void (products = definedItems(activeProducts)),
    );
    if (products.length === 0) return;
    // The page already shows the winemaker and the wines. Now load which of the wines can be reserved.
    await SubscriptionService.instance().appendSubscriptionsToProducts(products, caller);
    yield new FieldsChanged();
  }
}
