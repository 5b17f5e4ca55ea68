import { RequestSequence } from './request_sequence';
import { undefinedOnError } from './undefined_on_error';

/**
 * One thing that is loaded, and perhaps again. The latest answer wins, and what is there stays while it loads again
 * and when that fails.
 */
export class Loadable<T> {
  value: T | undefined;
  /** Whether the latest request has brought nothing. */
  hasFailed = false;
  isLoading = false;
  private readonly answers = new RequestSequence();

  /**
   * For a bloc's handler, which hands on a state whenever something has changed:
   * `yield* this.group.load(() => fetchGroup(…), () => new GroupState())`. `onNew` hears of each new value before
   * any view does.
   */
  async *load<S>(
    fetch: () => Promise<T | undefined>,
    state: () => S,
    onNew?: (value: T) => void,
  ): AsyncGenerator<S> {
    const answer = this.answers.begin();
    this.isLoading = true;
    this.hasFailed = false;
    // Before the first state, so that the request leaves while the page is still being rendered.
    const loading = undefinedOnError(fetch());
    yield state();
    const found = await loading;
    const isNew = found !== undefined && answer.keep();
    if (answer.isLatest()) {
      this.isLoading = false;
      this.hasFailed = found === undefined;
    } else if (!isNew) return;
    if (isNew) {
      this.value = found;
      onNew?.(found);
    }
    yield state();
  }
}
