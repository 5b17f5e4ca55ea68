import type { ChangeOutcome } from './changes';
import type { Failure } from './result';

interface ReadOptions {
  readonly allowReauthCancel: 'resend';
  readonly isChange: true;
  readonly noRetryOnTimeout: true;
  readonly onFailure: (failure: Failure) => void;
}

/**
 * Sends a change that needs other data first, such as the latest values of a record that the request replaces. Outdated
 * values could undo a change made on the website. If `read` returns `undefined`, sends nothing.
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
