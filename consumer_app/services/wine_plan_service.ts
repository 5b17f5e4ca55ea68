import type { Caller } from '../blocs/bloc_event_state_base';
import { WinePlan, WinePlanSwapOptions } from '../model/wine_plan/wine_plan';
import { WinePlanBatch } from '../model/wine_plan/wine_plan_batch';
import type { WinePlanOptionForm } from '../model/wine_plan/wine_plan_option_form';
import { object, optional, record } from '../shared/json_model';
import { path } from '../shared/url';
import type { Path } from '../shared/url';
import { callBackEnd } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import type { BackgroundOptions } from './subscription_service';

const readBatch = record(() => WinePlanBatch);

interface Swap {
  readonly oldProductId: number;
  readonly newProductId: number;
  readonly assortmentId: number | undefined;
}

/** Wine plans, an older kind of subscription that some customers still have. */
export class WinePlanService {
  private static readonly shared = new WinePlanService();

  static instance(): WinePlanService {
    return this.shared;
  }

  fetchCase(caller: Caller, options: BackgroundOptions = {}): Promise<WinePlan | undefined> {
    return callBackEnd(caller, 'get', path`v1/customer/wineplan/case`, {
      ...options,
      read: (data) => WinePlan.fromJson(data),
    });
  }

  fetchSwapOptions(productId: number, caller: Caller): Promise<WinePlanSwapOptions | undefined> {
    return callBackEnd(caller, 'get', path`v1/customer/wineplan/case/products/${productId}/swap`, {
      read: (data) => WinePlanSwapOptions.fromJson(data),
    });
  }

  swap(
    { assortmentId, newProductId, oldProductId }: Swap,
    caller: Caller,
    options?: ChangeOptions,
  ): Promise<ChangeOutcome> {
    const requestPath = path`v1/customer/wineplan/case/products/${oldProductId}/swap`;
    const body = { newProductId, oldProductId, assortmentId };
    return this.change(requestPath, caller, { ...options, body, allowRetry: false });
  }

  edit(form: WinePlanOptionForm, caller: Caller, options?: ChangeOptions): Promise<ChangeOutcome> {
    return this.change(path`v1/customer/wineplan/options`, caller, { ...options, body: form });
  }

  /**
   * Skips the next case. Not idempotent: each request skips one more case. If the response confirms the skip, calls
   * `onSkipped` with the new next case, or with `undefined` if the response doesn't contain it.
   */
  skip(
    caller: Caller,
    onSkipped: (next: WinePlanBatch | undefined) => void,
    options?: ChangeOptions,
  ): Promise<ChangeOutcome> {
    return this.change(path`v1/customer/wineplan/case/skip`, caller, {
      ...options,
      query: { skipReason: 'Wine plan skip' },
      allowRetry: false,
      accepts(data) {
        onSkipped(optional(readBatch, object(data).winePlanBatch));
        return true;
      },
    });
  }

  cancel(caller: Caller, options?: ChangeOptions): Promise<ChangeOutcome> {
    const body = { cancellationReason: 'Wine plan cancel' };
    const requestPath = path`v1/customer/wineplan/cancel`;
    return this.change(requestPath, caller, { ...options, body, allowRetry: false });
  }

  private change(
    requestPath: Path,
    caller: Caller,
    options: ChangeOptions,
  ): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', requestPath, {
      requiresResponseCode: false,
      ...options,
    });
  }
}
