import type { ChangeOutcome } from './changes';
import type { Failure } from './result';

interface ReadOptions {
  readonly allowReauthCancel: 'resend';
  readonly isChange: true;
  readonly noRetryOnTimeout: true;
  readonly onFailure: (failure: Failure) => void;
}

/**
 * Changes some values of a record with a request that replaces the whole record. First loads the latest values:
 * outdated ones could undo a change made on the website.
 */
export async function readModifyWrite<T>(
  read: (options: ReadOptions) => Promise<T | undefined>,
  write: (latest: T) => Promise<ChangeOutcome>,
): Promise<ChangeOutcome> {
  let failure: Failure | undefined;
  const latest = await read({
    allowReauthCancel: 'resend',
    isChange: true,
    noRetryOnTimeout: true,
    onFailure(newFailure) {
      // `read` can send several requests. If more than one fails, report only the first failure.
      if (failure) return;
      failure = newFailure;
      newFailure.report();
    },
  });
  if (latest !== undefined) return write(latest);
  return failure?.status === 'sessionExpired' ? 'givenUp' : 'refused';
}
