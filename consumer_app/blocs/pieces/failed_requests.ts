import type { Caller } from '../bloc_event_state_base';

/**
 * Collects failed requests, so that one tap on "Retry", or a new sign-in, resends them all. An event is emitted only
 * once, even if several of its requests have failed.
 */
export class FailedRequests {
  private readonly callers: Caller[] = [];

  get isEmpty(): boolean {
    return this.callers.length === 0;
  }

  /** Ignores a request without a caller, since "Retry" has no event to emit for it. */
  add({ bloc, event }: Partial<Caller>): void {
    if (!bloc || !event) return;
    const isKnown = this.callers.some((each) => each.event === event && each.bloc === bloc);
    if (!isKnown) this.callers.push({ bloc, event });
  }

  /** Emits the events again, and clears the list, so that a double tap on "Retry" sends nothing twice. */
  send(): void {
    for (const { bloc, event } of this.callers.splice(0)) bloc.emitEvent(event);
  }
}
