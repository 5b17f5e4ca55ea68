import { reportError } from '../shared/error_reporter';
import { tagWithCustomer } from '../shared/customer_guard';
import { StateStream } from '../shared/state_stream';

/** Each kind of event also has a `_kind`, without which the compiler would take one for another. */
export abstract class BlocEvent {
  protected readonly _blocEvent = true;
}

export abstract class BlocState {
  protected readonly _blocState = true;
}

/** What the back-end client and the error dialog need of a bloc, whatever its events are. */
export interface EventReceiver {
  emitEvent(event: BlocEvent): void;
  /** False once the page has been left that the event is for. */
  awaits?(event: BlocEvent): boolean;
}

/**
 * For whom the back end is called. When the call fails, "Retry" and a new sign-in send the event to
 * the bloc once more: without them a customer would only read of the failure.
 */
export interface Caller {
  readonly event: BlocEvent;
  readonly bloc: EventReceiver;
}

// Only class names are printed: events and states hold passwords and tokens.
const nameOf = (value: unknown) =>
  typeof value === 'object' && value !== null ? value.constructor.name : String(value);

/**
 * The base of all feature logic: events in, states out. Events are not queued. Each one starts its
 * handler as soon as it is delivered, so the states of two slow handlers interleave.
 */
export abstract class BlocEventStateBase<E extends BlocEvent, S> implements EventReceiver {
  readonly state = new StateStream<S>();
  /** Follows every state of every running handler; a handler's own parameter is a snapshot. */
  currentState: S | undefined;
  /** What changes something has to reach the bloc also when its page has been left: "Retry" can come that late. */
  protected readonly outlivesPage: (event: E) => boolean = () => false;
  /** What was only for the page need not be done any more. */
  protected isDisposed = false;

  constructor(readonly initialState?: S) {
    this.currentState = initialState;
  }

  protected abstract eventHandler(event: E, currentState: S | undefined): AsyncGenerator<S>;

  /** The state to publish when a handler fails, so that no view stays on its spinner. */
  protected failureState?(event: E, error: unknown): S | undefined;

  awaits(event: E): boolean {
    return !this.isDisposed || this.outlivesPage(event);
  }

  emitEvent(event: E): void {
    if (!this.awaits(event)) {
      console.log(`${nameOf(this)} has been disposed and ignores ${nameOf(event)}`);
      return;
    }
    // A promise job runs after the sender's own code, yet long before the next frame.
    void Promise.resolve().then(() => this.handle(event));
  }

  /** For the first event of a page's own bloc: what its handler does before its first state is done at once. */
  begin(event: E): void {
    void this.handle(event);
  }

  dispose(): void {
    this.isDisposed = true;
  }

  private async handle(event: E): Promise<void> {
    tagWithCustomer(event);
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
    if (!this.awaits(event)) {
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
