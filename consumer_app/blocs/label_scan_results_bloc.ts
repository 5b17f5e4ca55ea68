import type { Maker } from '../model/product/maker';
import type { Product } from '../model/product/product';
import { MakerService } from '../services/maker_service';
import { ProductService } from '../services/product_service';
import { Answers } from './pieces/answers';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import { LabelScanResultsEventFetch } from './events/bloc_label_scan_results_event';
import type { LabelScanResultsEvent } from './events/bloc_label_scan_results_event';
import { LabelScanResultsState } from './states/bloc_label_scan_results_state';

interface MakerProducts {
  readonly maker: Maker;
  readonly products: readonly Product[];
}

/** The wines whose labels were found on a photo, and others by the same makers. */
export class LabelScanResultsBloc extends BlocEventStateBase<
  LabelScanResultsEvent,
  LabelScanResultsState
> {
  private resultUrls: readonly string[] = [];
  products: readonly Product[] = [];
  /** None until the customer has asked for them. */
  makerProducts: readonly MakerProducts[] | undefined;
  private readonly fetches = new Answers();

  protected async *eventHandler(event: LabelScanResultsEvent) {
    const caller = { event, bloc: this };
    if (event instanceof LabelScanResultsEventFetch) {
      yield new LabelScanResultsState({ isFetching: true });
      this.resultUrls = event.results.flatMap(({ targetData }) => targetData?.formattedName ?? []);
      const { isLatest } = this.fetches.begin();
      const replies = await this.fetchProducts(caller);
      // "Retry" can begin again before the slowest request has ended.
      if (!isLatest()) return;
      this.products = replies.flatMap((reply) => reply?.product ?? []);
      yield new LabelScanResultsState({ hasNetworkFailure: replies.includes(undefined) });
    } else {
      yield new LabelScanResultsState({ isFetchingAlternates: true });
      await this.fetchAlternates(caller);
      yield new LabelScanResultsState();
    }
  }

  protected override failureState(): LabelScanResultsState {
    return new LabelScanResultsState({ hasNetworkFailure: true });
  }

  private fetchProducts(caller: Caller) {
    const service = ProductService.instance();
    return Promise.all(
      this.resultUrls.map((url) => service.fetchProduct(url, caller, { mayBeUnknown: true })),
    );
  }

  private async fetchAlternates(caller: Caller): Promise<void> {
    const urls = new Set(this.products.flatMap(({ winemakerUrl }) => winemakerUrl ?? []));
    const service = MakerService.instance();
    const makers = await Promise.all([...urls].map((url) => service.fetchMaker(url, true, caller)));
    // They can be asked for once more.
    if (urls.size > 0 && makers.every((maker) => maker === undefined)) return;
    this.makerProducts = makers.flatMap((maker) => {
      const products = (maker?.activeProducts ?? []).flatMap((product) =>
        product && !this.resultUrls.includes(product.urlString ?? '') ? product : [],
      );
      return maker && products.length > 0 ? [{ maker, products }] : [];
    });
  }
}
