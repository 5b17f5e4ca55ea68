import type { Caller } from '../bloc_event_state_base';

/** Requests that are to be sent again together. An event behind several of them is sent once. */
export class FailedRequests {
  private readonly callers: Caller[] = [];

  get isEmpty(): boolean {
    return this.callers.length === 0;
  }

  /** A request that must not be repeated comes without its caller, and is left out. */
  add({ bloc, event }: Partial<Caller>): void {
    if (!bloc || !event) return;
    const isKnown = this.callers.some((each) => each.event === event && each.bloc === bloc);
    if (!isKnown) this.callers.push({ bloc, event });
  }

  /** Nothing is left afterwards, so that a second tap sends nothing. */
  send(): void {
    for (const { bloc, event } of this.callers.splice(0)) bloc.emitEvent(event);
  }
}
