import { reportError } from '../../shared/error_reporter';

/**
 * Returns the result of the request, or `undefined` if it throws. Reports the exception to analytics and the crash
 * reporter. Prevents an endless spinner on the page.
 */
export const undefinedOnError = <T>(request: Promise<T | undefined>): Promise<T | undefined> =>
  request.catch((error: unknown) => {
    reportError(error);
    return undefined;
  });
