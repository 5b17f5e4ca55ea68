import { reportError } from '../../shared/error_reporter';

/**
 * Logs an exception in the request to analytics and the crash reporter, and returns `undefined`. The page then shows a
 * failure instead of an endless spinner.
 */
export const undefinedOnError = <T>(request: Promise<T | undefined>): Promise<T | undefined> =>
  request.catch((error: unknown) => {
    reportError(error);
    return undefined;
  });
