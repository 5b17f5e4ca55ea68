import { reportError } from '../../shared/error_reporter';

/** A request that throws has failed like any other: those who wait for it must not wait for ever. */
export const undefinedOnError = <T>(request: Promise<T | undefined>): Promise<T | undefined> =>
  request.catch((error: unknown) => {
    reportError(error);
    return undefined;
  });
