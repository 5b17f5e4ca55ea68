import type { AssetType } from '../model/product/asset_type';
import { AssortmentService } from '../services/assortment_service';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import { Loadable } from './pieces/loadable';

export class AssetInfoEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** `itemUrl`: the `urlString` of a product, case or winemaker. */
  constructor(readonly itemUrl: string) {
    super();
  }
}

/** Loads a text about a product, case or winemaker, such as tasting notes. */
export class AssetInfoBloc extends BlocEventStateBase<AssetInfoEventFetch, FieldsChanged> {
  /** The lines of the text. Empty if the item has no such text. */
  readonly lines = new Loadable<readonly string[]>();

  constructor(readonly assetType: AssetType) {
    super();
  }

  protected eventHandler(event: AssetInfoEventFetch) {
    return this.lines.load(
      () => this.fetch(event),
      () => new FieldsChanged(),
    );
  }

  private async fetch(event: AssetInfoEventFetch): Promise<readonly string[] | undefined> {
    const service = AssortmentService.instance();
    const caller = { event, bloc: this };
    let hasFailed = false;
    const response = await service.fetchProductInfo(this.assetType, event.itemUrl, caller, {
      onFailure(failure) {
        hasFailed = true;
        failure.report();
      },
    });
    if (hasFailed) return undefined;
    return (response && service.formatProductInfo(response, caller)) ?? [];
  }
}
