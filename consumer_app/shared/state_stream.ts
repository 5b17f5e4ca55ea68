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
 * Publishes the states of a bloc. Each state has a link to the next one, so that a listener can read all of them in
 * order, even if several are published at once.
 */
export class StateStream<S> {
  /** Increases each time a state is published, even if it is the same object with changed fields. */
  version = 0;
  private last: PublishedState<S> = { state: undefined };
  private readonly listeners = new Set<() => void>();

  get latest(): S | undefined {
    return this.last.state;
  }

  get lastPublished(): PublishedState<S> {
    return this.last;
  }

  publish(state: S): void {
    const published = { state };
    this.last.next = published;
    this.last = published;
    this.version++;
    for (const listener of [...this.listeners]) {
      // Catch the error of a listener, such as a view: the bloc's event handler must go on, and the other listeners
      // need the state.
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
