import type { ChangeOutcome } from './changes';
import type { Failure } from './response_checks';

interface ReadOptions {
  readonly allowReauthCancel: 'inPlace';
  readonly noRetryOnTimeout: true;
  readonly onFailure: (failure: Failure) => boolean;
}

/**
 * For changes that go out with all that the back end keeps beside them. The rest can have been changed on the website
 * since the app has read it. So it is read first, and nothing is sent without it.
 */
export async function readModifyWrite<T>(
  read: (options: ReadOptions) => Promise<T | undefined>,
  send: (latest: T) => Promise<ChangeOutcome>,
): Promise<ChangeOutcome> {
  let failure: Failure | undefined;
  const latest = await read({
    allowReauthCancel: 'inPlace',
    noRetryOnTimeout: true,
    onFailure(found) {
      failure = found;
      return true;
    },
  });
  if (latest !== undefined) return send(latest);
  return failure === 'sessionExpired' ? 'givenUp' : 'refused';
}
