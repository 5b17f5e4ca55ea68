import type { AssetType } from '../model/product/asset_type';
import { AssortmentService } from '../services/assortment_service';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { absent, blocState } from './bloc_state';

export class AssetInfoEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** The url string of the product, case or winemaker. */
  constructor(readonly itemUrl: string) {
    super();
  }
}

export class AssetInfoState extends blocState({
  lines: absent<string[]>(),
  isFetching: false,
  hasNetworkFailure: false,
}) {}

/** Loads one text that the content system keeps for an item. */
export class AssetInfoBloc extends BlocEventStateBase<AssetInfoEventFetch, AssetInfoState> {
  readonly assortmentService = AssortmentService.instance();

  constructor(readonly assetType: AssetType) {
    super();
  }

  protected async *eventHandler(event: AssetInfoEventFetch) {
    yield new AssetInfoState({ isFetching: true });
    const { assetType, assortmentService } = this;
    const caller = { event, bloc: this };
    const reply = await assortmentService.fetchProductInfo(assetType, event.itemUrl, caller);
    yield reply
      ? new AssetInfoState({ lines: assortmentService.formatProductInfo(reply, caller) })
      : this.failureState();
  }

  protected override failureState(): AssetInfoState {
    return new AssetInfoState({ hasNetworkFailure: true });
  }
}
