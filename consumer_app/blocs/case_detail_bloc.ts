import { HeapService } from '../services/heap_service';
import { ProductService } from '../services/product_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { CaseDetailEventFetch } from './events/bloc_case_detail_event';
import { CaseDetailState } from './states/bloc_case_detail_state';

/** Loads the case of one page. */
export class CaseDetailBloc extends BlocEventStateBase<CaseDetailEventFetch, CaseDetailState> {
  protected async *eventHandler(event: CaseDetailEventFetch): AsyncGenerator<CaseDetailState> {
    const loading = ProductService.instance().fetchCase(event.caseUrl, { event, bloc: this });
    yield new CaseDetailState();
    const caseProduct = await loading;
    if (caseProduct) {
      const { caseType, name, urlString } = caseProduct;
      HeapService.instance().track('load_case_product', {
        properties: () => ({ product: name, product_url: urlString, product_type: caseType }),
      });
    }
    yield new CaseDetailState({ caseProduct, hasNetworkFailure: !caseProduct });
  }

  protected override failureState(): CaseDetailState {
    return new CaseDetailState({ hasNetworkFailure: true });
  }
}
