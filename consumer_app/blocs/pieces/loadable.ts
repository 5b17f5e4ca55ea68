import { RequestSequence } from './request_sequence';
import { undefinedOnError } from './undefined_on_error';

/**
 * Loads a value, and reloads it on demand. Ignores stale responses. Keeps the previous value during a reload, and if
 * the reload fails.
 */
export class Loadable<T> {
  value: T | undefined;
  hasFailed = false;
  isLoading = false;
  private readonly requests = new RequestSequence();

  /**
   * Loads the value. Emits a state when the request begins, and another one when it ends, unless the response is stale.
   * Use it in an event handler: `yield* this.group.load(() => fetchGroup(…), () => new GroupState())`.
   * `onNew` is called with each new value, before views render it.
   */
  async *load<S>(
    fetch: () => Promise<T | undefined>,
    state: () => S,
    onNew?: (value: T) => void,
  ): AsyncGenerator<S> {
    const request = this.requests.begin();
    this.isLoading = true;
    this.hasFailed = false;
    // Send the request before emitting the first state, so that it is already in flight while the page renders.
    const loading = undefinedOnError(fetch());
    yield state();
    const newValue = await loading;
    const isNew = newValue !== undefined && request.accept();
    if (request.isLatest()) {
      this.isLoading = false;
      this.hasFailed = newValue === undefined;
    } else if (!isNew) return;
    if (isNew) {
      this.value = newValue;
      onNew?.(newValue);
    }
    yield state();
  }
}
