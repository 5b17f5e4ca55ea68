import type { Caller } from '../../blocs/bloc_event_state_base';

export interface Failure {
  readonly status:
    | 'refused'
    | 'sessionExpired'
    /** The request may have been carried out: the response is missing, can't be parsed, or isn't from the back end. */
    | 'lost';
  /** The reason why the back end refuses a change, for pages that show the reason themselves. */
  readonly refusal?: string;
  /**
   * Opens the error dialog, or the login page if the session has expired. Does nothing if the customer was already
   * prompted for the password.
   */
  readonly report: () => void;
}

export type Result<T> =
  | { readonly status: 'ok'; readonly value: T }
  /** The customer has signed out since the request was made: drop the response, and report nothing. */
  | { readonly status: 'signedOut' }
  | Failure;

export interface ReportOptions {
  /** Called instead of `failure.report()`. Call that yourself, unless the page shows the failure in its own way. */
  readonly reportFailure?: ((failure: Failure) => void) | undefined;
}

export function reportFailure(failure: Failure, options: ReportOptions): void {
  if (options.reportFailure) options.reportFailure(failure);
  else failure.report();
}

/** A value for the option `reportFailure`. Reports a failure only if `isAwaited` is still true when it occurs. */
export const reportIf =
  (isAwaited: () => boolean) =>
  (failure: Failure): void => {
    if (isAwaited()) failure.report();
  };

/**
 * A value for the option `reportFailure`. Passes the back end's reason for a refusal to `show`, and reports other
 * failures as usual.
 */
export const showRefusal =
  (show: (text: string) => void) =>
  (failure: Failure): void => {
    if (failure.refusal === undefined) failure.report();
    else show(failure.refusal);
  };

/** Returns the value of a success. Reports a failure, and then returns `undefined`. */
export function valueOrReport<T>(result: Result<T>, options: ReportOptions): T | undefined {
  if (result.status === 'ok') return result.value;
  if (result.status !== 'signedOut') reportFailure(result, options);
  return undefined;
}

/** Returns the result of a read. If the read has failed, `report()` only shows an error while the page is open. */
export function forOpenPage<T>(result: Result<T>, { bloc, event }: Caller): Result<T> {
  if (result.status === 'ok' || result.status === 'signedOut') return result;
  const report = () => {
    if (bloc.awaits?.(event) !== false) result.report();
  };
  return { ...result, report };
}
