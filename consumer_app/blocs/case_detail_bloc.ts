import type { Case } from '../model/product/case';
import { HeapService } from '../services/heap_service';
import { ProductService } from '../services/product_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import type { CaseDetailEventFetch } from './events/bloc_case_detail_event';
import { Loadable } from './pieces/loadable';

export class CaseDetailBloc extends BlocEventStateBase<CaseDetailEventFetch, FieldsChanged> {
  readonly caseProduct = new Loadable<Case>();

  protected eventHandler(event: CaseDetailEventFetch) {
    return this.caseProduct.load(
      () => ProductService.instance().fetchCase(event.caseUrl, { event, bloc: this }),
      () => new FieldsChanged(),
      ({ caseType, name, urlString }) =>
        HeapService.instance().track('load_case_product', {
          properties: () => ({ product: name, product_url: urlString, product_type: caseType }),
        }),
    );
  }
}
