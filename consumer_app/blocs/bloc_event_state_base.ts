import { reportError } from '../shared/error_reporter';
import { recordOrigin } from '../shared/event_origin';
import { StateStream } from '../shared/state_stream';

/**
 * Each subclass declares a `_kind` of its own. Without it, TypeScript would treat events with the same fields as the
 * same type.
 */
export abstract class BlocEvent {
  protected readonly _blocEvent = true;
}

export abstract class BlocState {
  protected readonly _blocState = true;
}

/** The part of a bloc that `HttpService` and the error dialog use, to emit an event again after a failure. */
export interface EventReceiver {
  emitEvent(event: BlocEvent): void;
  /** Returns false if the bloc would ignore the event, because its page was closed. */
  canHandle?(event: BlocEvent): boolean;
}

/**
 * The event that causes a request, and the bloc that handles this event. If the request fails, "Retry" or a new sign-in
 * can emit the event again.
 */
export interface Caller {
  readonly event: BlocEvent;
  readonly bloc: EventReceiver;
}

// Log only the names of classes: events and states can contain passwords and tokens.
const nameOf = (value: unknown) =>
  typeof value === 'object' && value !== null ? value.constructor.name : String(value);

/**
 * The base class of all blocs, which contain the app's logic. A bloc handles events and publishes states. Events are
 * not queued: their handlers run concurrently, so guard against stale responses, for example with `Loadable`.
 */
export abstract class BlocEventStateBase<E extends BlocEvent, S> implements EventReceiver {
  readonly state = new StateStream<S>();
  /**
   * The latest state. Unlike this field, the `currentState` that a handler receives doesn't change while the handler
   * runs.
   */
  currentState: S | undefined;
  /**
   * Returns true for events that are handled even after the page was closed. Override this for events that change
   * something at the back end: the customer can still tap "Retry" in the error dialog.
   */
  protected readonly outlivesPage: (event: E) => boolean = () => false;
  /**
   * True after the page was closed. For a shared bloc, true once its lifetime has ended, such as after a sign-out.
   * Check this before work that only an open page needs.
   */
  protected isDisposed = false;

  constructor(readonly initialState?: S) {
    this.currentState = initialState;
  }

  protected abstract eventHandler(event: E, currentState: S | undefined): AsyncGenerator<S>;

  /**
   * Returns the state to publish if a handler throws. Without this method, a view that waits for a state would show its
   * spinner for ever.
   */
  protected failureState?(event: E, error: unknown): S | undefined;

  canHandle(event: E): boolean {
    return !this.isDisposed || this.outlivesPage(event);
  }

  emitEvent(event: E): void {
    if (!this.canHandle(event)) {
      console.log(`${nameOf(this)} has been disposed and ignores ${nameOf(event)}`);
      return;
    }
    // Handle the event once the code that emits it has finished, but still before the next frame.
    void Promise.resolve().then(() => this.handle(event));
  }

  /**
   * Handles an event at once, unlike `emitEvent`. Use this for the first event of a page, so that its request is sent
   * before the page renders.
   */
  begin(event: E): void {
    void this.handle(event);
  }

  dispose(): void {
    this.isDisposed = true;
  }

  private async handle(event: E): Promise<void> {
    recordOrigin(event);
    try {
      const snapshot = this.state.latest ?? this.initialState;
      for await (const state of this.eventHandler(event, snapshot)) this.publish(event, state);
    } catch (error) {
      reportError(error);
      const failure = this.failureState?.(event, error);
      if (failure !== undefined) this.publish(event, failure);
    }
  }

  private publish(event: E, state: S): void {
    if (!this.canHandle(event)) {
      console.log(
        `Bloc has been disposed but an event was called against it: ${nameOf(event)}, ${nameOf(state)}`,
      );
      console.log(`Stacktrace: ${new Error().stack}`);
      return;
    }
    this.currentState = state;
    this.state.publish(state);
  }
}
