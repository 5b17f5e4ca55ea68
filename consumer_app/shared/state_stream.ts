import { reportError } from './error_reporter';

/** One published state. The stream holds only the last, so states that nobody awaits are freed. */
export interface StatePlace<S> {
  readonly state: S | undefined;
  next?: StatePlace<S>;
}

/**
 * The states of a bloc, in the order in which they were published. Every listener keeps its own
 * place, so that a view which was busy between two states still finds both.
 */
export class StateStream<S> {
  /** Grows with every state, also when the same object is published again after a change in place. */
  version = 0;
  private last: StatePlace<S> = { state: undefined };
  private readonly listeners = new Set<() => void>();

  get latest(): S | undefined {
    return this.last.state;
  }

  get place(): StatePlace<S> {
    return this.last;
  }

  publish(state: S): void {
    const place = { state };
    this.last.next = place;
    this.last = place;
    this.version++;
    for (const listener of [...this.listeners]) {
      // A view that fails must end neither the bloc's handler nor what the others are told.
      try {
        listener();
      } catch (error) {
        reportError(error);
      }
    }
  }

  subscribe(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}
