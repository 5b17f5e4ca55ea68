import type { ChangeOutcome } from './changes';
import type { Failure } from './result';

interface ReadOptions {
  readonly allowReauthCancel: 'inPlace';
  readonly noRetryOnTimeout: true;
  readonly reportFailure: (failure: Failure) => void;
}

/**
 * Changes one value with a request that replaces several. Loads the current values first, or the request could undo a
 * change made on the website. Sends nothing if loading fails.
 */
export async function readModifyWrite<T>(
  read: (options: ReadOptions) => Promise<T | undefined>,
  write: (latest: T) => Promise<ChangeOutcome>,
): Promise<ChangeOutcome> {
  let failure: Failure | undefined;
  const latest = await read({
    allowReauthCancel: 'inPlace',
    noRetryOnTimeout: true,
    reportFailure(found) {
      // Several reads can fail, for different reasons: one dialog is enough.
      if (failure) return;
      failure = found;
      found.report();
    },
  });
  if (latest !== undefined) return write(latest);
  return failure?.status === 'sessionExpired' ? 'givenUp' : 'refused';
}
