import type { Caller } from '../../blocs/bloc_event_state_base';

export interface Failure {
  /** Only a `lost` request may have been carried out: it got no response, or none of the back end itself. */
  readonly status: 'refused' | 'sessionExpired' | 'lost';
  /** Why the back end refuses a change for good, for pages that show the reason themselves. */
  readonly refusal?: string;
  /** Opens the error dialog or the login page. Does nothing if the customer was prompted for the password. */
  readonly report: () => void;
}

/** `signedOut`: the customer has signed out since, so nobody waits for the response. */
export type Result<T> =
  | { readonly status: 'ok'; readonly value: T }
  | { readonly status: 'signedOut' }
  | Failure;

export interface ReportOptions {
  /** Replaces `failure.report()`, which the customer needs unless the page shows the failure itself. */
  readonly reportFailure?: ((failure: Failure) => void) | undefined;
}

export function reportFailure(failure: Failure, options: ReportOptions): void {
  if (options.reportFailure) options.reportFailure(failure);
  else failure.report();
}

/** For `reportFailure`: reports only if the customer still waits for the response by then. */
export const reportIf =
  (isAwaited: () => boolean) =>
  (failure: Failure): void => {
    if (isAwaited()) failure.report();
  };

/** For `reportFailure`: a final refusal is shown by the page itself. */
export const showRefusal =
  (show: (text: string) => void) =>
  (failure: Failure): void => {
    if (failure.refusal === undefined) failure.report();
    else show(failure.refusal);
  };

/** Returns `undefined` for a failure, after reporting it. */
export function valueOf<T>(result: Result<T>, options: ReportOptions): T | undefined {
  if (result.status === 'ok') return result.value;
  if (result.status !== 'signedOut') reportFailure(result, options);
  return undefined;
}

/** For reads: doesn't report a failure once the page was closed. */
export function forOpenPage<T>(result: Result<T>, { bloc, event }: Caller): Result<T> {
  if (result.status === 'ok' || result.status === 'signedOut') return result;
  const report = () => {
    if (bloc.awaits?.(event) !== false) result.report();
  };
  return { ...result, report };
}
