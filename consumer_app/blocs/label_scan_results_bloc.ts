import type { Maker } from '../model/product/maker';
import type { Product } from '../model/product/product';
import { MakerService } from '../services/maker_service';
import { ProductService } from '../services/product_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import { LabelScanResultsEventFetch } from './events/bloc_label_scan_results_event';
import type { LabelScanResultsEvent } from './events/bloc_label_scan_results_event';
import { Loadable } from './pieces/loadable';

interface MakerProducts {
  readonly maker: Maker;
  readonly products: readonly Product[];
}

/** Loads the wines whose labels were found on a photo, and others by the same makers. */
export class LabelScanResultsBloc extends BlocEventStateBase<LabelScanResultsEvent, FieldsChanged> {
  private resultUrls: readonly string[] = [];
  readonly products = new Loadable<readonly Product[]>();
  /** Other wines by the makers of the wines that the scan has found. Loaded only when the customer asks for them. */
  readonly makerProducts = new Loadable<readonly MakerProducts[]>();

  protected async *eventHandler(event: LabelScanResultsEvent) {
    const caller = { event, bloc: this };
    const state = () => new FieldsChanged();
    if (event instanceof LabelScanResultsEventFetch) {
      this.resultUrls = event.results.flatMap(({ targetData }) => targetData?.formattedName ?? []);
      yield* this.products.load(() => this.fetchProducts(caller), state);
    } else yield* this.makerProducts.load(() => this.fetchAlternates(caller), state);
  }

  /** Returns the wines that could be loaded. Returns `undefined` if there are none because a request has failed. */
  private async fetchProducts(caller: Caller): Promise<readonly Product[] | undefined> {
    const service = ProductService.instance();
    const responses = await Promise.all(
      this.resultUrls.map((url) => service.fetchProduct(url, caller, { mayBeUnknown: true })),
    );
    const products = responses.flatMap((response) => response?.product ?? []);
    return products.length === 0 && responses.includes(undefined) ? undefined : products;
  }

  private async fetchAlternates(caller: Caller): Promise<readonly MakerProducts[] | undefined> {
    const { value: scannedProducts = [] } = this.products;
    const urls = new Set(scannedProducts.flatMap(({ winemakerUrl }) => winemakerUrl ?? []));
    const service = MakerService.instance();
    const makers = await Promise.all([...urls].map((url) => service.fetchMaker(url, true, caller)));
    if (urls.size > 0 && makers.every((maker) => maker === undefined)) return undefined;
    return makers.flatMap((maker) => {
      const products = (maker?.activeProducts ?? []).flatMap((product) =>
        product && !this.resultUrls.includes(product.urlString ?? '') ? product : [],
      );
      return maker && products.length > 0 ? [{ maker, products }] : [];
    });
  }
}
