import type { BlocEvent, Caller } from '../../blocs/bloc_event_state_base';

/**
 * Remembers events with a request that is not idempotent and may have been carried out. These events are never emitted again,
 * also not because another of their requests failed.
 */
export class NonRetryableRequests {
  private readonly counts = new WeakMap<BlocEvent, number>();

  begin(event: BlocEvent): void {
    this.count(event, 1);
  }

  /** Call if the back end has refused the request. */
  withdraw(event: BlocEvent): void {
    this.count(event, -1);
  }

  /** Returns the caller, or nothing of it if its event must not be emitted again, or nobody waits for it any more. */
  repeatable(caller: Caller): Partial<Caller> {
    const { bloc, event } = caller;
    const mayBeDone = (this.counts.get(event) ?? 0) > 0;
    return mayBeDone || bloc.awaits?.(event) === false ? {} : caller;
  }

  private count(event: BlocEvent, change: number): void {
    this.counts.set(event, (this.counts.get(event) ?? 0) + change);
  }
}
