import { reportError } from '../../shared/error_reporter';

/**
 * Reports an exception in the request, and returns `undefined`, so that the page shows a failure instead of an endless
 * spinner.
 */
export const undefinedOnError = <T>(request: Promise<T | undefined>): Promise<T | undefined> =>
  request.catch((error: unknown) => {
    reportError(error);
    return undefined;
  });
