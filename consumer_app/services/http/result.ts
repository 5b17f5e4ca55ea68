import type { Caller } from '../../blocs/bloc_event_state_base';

export interface Failure {
  readonly status:
    /** The back end has refused the request, or the app never sent it. */
    | 'refused'
    | 'sessionExpired'
    /** The request may have been carried out: the response is missing, can't be parsed, or isn't from the back end. */
    | 'lost';
  /**
   * The error text of a change that the back end would refuse again, so that a retry is useless. Only `changeAtBackEnd`
   * sets this, for example for the codes in its option `refusals`. Other refusals have no such text.
   */
  readonly refusal?: string;
  /**
   * Opens the error dialog, or the login page if the session has expired. Does nothing if the customer was already
   * prompted for the password.
   */
  readonly report: () => void;
}

export type Result<T> =
  | { readonly status: 'ok'; readonly value: T }
  /**
   * The customer has signed out since the request was made, or the login page has opened because the session has
   * expired. Drop the response, and report nothing.
   */
  | { readonly status: 'sessionEnded' }
  | Failure;

export interface ReportOptions {
  /**
   * Set this to handle failures yourself. For those that you don't handle, call `failure.report()`, which opens the
   * usual error dialog or login page.
   */
  readonly onFailure?: ((failure: Failure) => void) | undefined;
}

export function reportFailure(failure: Failure, options: ReportOptions): void {
  if (options.onFailure) options.onFailure(failure);
  else failure.report();
}

/**
 * Returns a function for the option `onFailure`. It reports a failure only if `isAwaited()` returns true, so that a
 * request whose result is no longer needed shows no error.
 */
export const reportIf =
  (isAwaited: () => boolean) =>
  (failure: Failure): void => {
    if (isAwaited()) failure.report();
  };

/**
 * Returns a function for the option `onFailure`. It passes the error text to `show` if the back end would refuse the
 * change again (see `Failure.refusal`), and reports other failures as usual.
 */
export const showRefusal =
  (show: (text: string) => void) =>
  (failure: Failure): void => {
    if (failure.refusal === undefined) failure.report();
    else show(failure.refusal);
  };

/** Returns the value of a success. For a failure, reports it and returns `undefined`. */
export function valueOrReport<T>(result: Result<T>, options: ReportOptions): T | undefined {
  if (result.status === 'ok') return result.value;
  if (result.status !== 'sessionEnded') reportFailure(result, options);
  return undefined;
}

/** Wraps the result of a read: once the page is closed, `report()` does nothing. */
export function forOpenPage<T>(result: Result<T>, { bloc, event }: Caller): Result<T> {
  if (result.status === 'ok' || result.status === 'sessionEnded') return result;
  const report = () => {
    if (bloc.canHandle?.(event) !== false) result.report();
  };
  return { ...result, report };
}
