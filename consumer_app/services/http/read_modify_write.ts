import type { ChangeOutcome } from './changes';
import type { Failure } from './result';

interface ReadOptions {
  readonly allowReauthCancel: 'inPlace';
  readonly noRetryOnTimeout: true;
  readonly reportFailure: (failure: Failure) => void;
}

/**
 * Changes one value where the back end replaces several at once. Loads the current values first, since others may have
 * been changed on the website, and would be overwritten. Sends nothing if loading fails.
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
      failure = found;
      found.report();
    },
  });
  if (latest !== undefined) return write(latest);
  return failure?.status === 'sessionExpired' ? 'givenUp' : 'refused';
}
