import type { ChangeOutcome } from './changes';
import type { Failure } from './result';

interface ReadOptions {
  readonly allowReauthCancel: 'inPlace';
  readonly noRetryOnTimeout: true;
  readonly reportFailure: (failure: Failure) => void;
}

/**
 * For changes that have to be sent together with other values, which may have been changed on the website since. Reads the
 * current values first, and sends nothing without them.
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
