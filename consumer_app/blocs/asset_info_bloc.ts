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

/** Loads one text that the content system keeps for an item. Not every item has one. */
export class AssetInfoBloc extends BlocEventStateBase<AssetInfoEventFetch, AssetInfoState> {
  constructor(readonly assetType: AssetType) {
    super();
  }

  protected async *eventHandler(event: AssetInfoEventFetch) {
    yield new AssetInfoState({ isFetching: true });
    const service = AssortmentService.instance();
    const caller = { event, bloc: this };
    let hasNetworkFailure = false;
    const reply = await service.fetchProductInfo(this.assetType, event.itemUrl, caller, {
      onFailure: () => (hasNetworkFailure = true),
    });
    const lines = reply && service.formatProductInfo(reply, caller);
    yield new AssetInfoState({ lines, hasNetworkFailure });
  }

  protected override failureState(): AssetInfoState {
    return new AssetInfoState({ hasNetworkFailure: true });
  }
}
