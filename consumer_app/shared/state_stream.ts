import { reportError } from './error_reporter';

/**
 * A published state, with a link to the next one. The stream refers only to the latest state, so earlier ones are freed
 * once all listeners have read them.
 */
export interface PublishedState<S> {
  readonly state: S | undefined;
  next?: PublishedState<S>;
}

/**
 * Publishes the states of a bloc in order. Each listener follows the links from the state that it read last, so it
 * misses none, even if two are published at once.
 */
export class StateStream<S> {
  /** Increases with every state, even if the same object is published again after a change in place. */
  version = 0;
  private last: PublishedState<S> = { state: undefined };
  private readonly listeners = new Set<() => void>();

  get latest(): S | undefined {
    return this.last.state;
  }

  get place(): PublishedState<S> {
    return this.last;
  }

  publish(state: S): void {
    const place = { state };
    this.last.next = place;
    this.last = place;
    this.version++;
    for (const listener of [...this.listeners]) {
      // An error in one view must neither stop the bloc's event handler nor keep the state from the other listeners.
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
