import type { BlocEvent, Caller } from '../../blocs/bloc_event_state_base';

/**
 * Events with a request that must not be done twice, and that may have been done. They are never sent
 * again, also not because another of their requests failed.
 */
export class NonRetryableRequests {
  private readonly counts = new WeakMap<BlocEvent, number>();

  begin(event: BlocEvent): void {
    this.count(event, 1);
  }

  /** The back end has refused the request, so nothing was done. */
  withdraw(event: BlocEvent): void {
    this.count(event, -1);
  }

  /** The caller, unless sending its event again could do something twice, or nothing at all. */
  repeatable(caller: Caller): Partial<Caller> {
    const { bloc, event } = caller;
    const mayBeDone = (this.counts.get(event) ?? 0) > 0;
    return mayBeDone || bloc.awaits?.(event) === false ? {} : caller;
  }

  private count(event: BlocEvent, change: number): void {
    this.counts.set(event, (this.counts.get(event) ?? 0) + change);
  }
}
