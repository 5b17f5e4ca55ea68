import type { BlocEvent, Caller } from '../../blocs/bloc_event_state_base';
import type { CheckOptions } from './request_options';

/**
 * Prevents duplicates, such as a second order. "Retry" emits an event again, which resends all requests of the event.
 * That is unsafe if one of them isn't idempotent and may have been carried out.
 */
export class NonRetryableRequests {
  private readonly counts = new WeakMap<BlocEvent, number>();

  /**
   * Call this before each request. If the request isn't idempotent, "Retry" can't send it again until `withdraw` is
   * called.
   */
  begin({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.count(event, 1);
  }

  /**
   * Undoes `begin`, so that "Retry" can send the request again. Call this if the request was certainly not carried out.
   */
  withdraw({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.count(event, -1);
  }

  /**
   * Returns the caller whose event "Retry" can emit again. Returns an empty object if that could cause a duplicate, or
   * if the page was closed and its bloc ignores the event.
   */
  callerForRetry(caller: Caller): Partial<Caller> {
    const { bloc, event } = caller;
    const mayBeApplied = (this.counts.get(event) ?? 0) > 0;
    return mayBeApplied || bloc.canHandle?.(event) === false ? {} : caller;
  }

  private count(event: BlocEvent, change: number): void {
    this.counts.set(event, (this.counts.get(event) ?? 0) + change);
  }
}
