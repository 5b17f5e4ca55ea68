import type { Caller } from '../../blocs/bloc_event_state_base';
import { network } from '../../platform/network';
import { pollUntil } from '../../shared/poll_until';
import { isFromPreviousCustomer } from '../../shared/customer_guard';
import type { HttpResponse } from '../../shared/http_client';
import type { Path } from '../../shared/url';
import { HttpService } from '../http_service';
import { checkApplied, withShortTimeout, requestForResult } from './back_end_call';
import type { Method, RequestOptions } from './back_end_call';
import { unconfirmedChange } from './change_confirmation';
import type { ConfirmationOptions } from './change_confirmation';
import { reportFailure } from './result';
import type { Failure, Result } from './result';

/** How long a change can still reach the back end after its connection was lost. */
export const defaultProcessingTime = 10_000;

/**
 * `done`: applied. `refused`: by the back end, or never sent. `givenUp`: password prompt cancelled, not applied. `lost`: no
 * response, may have been applied. Check before you offer the change again.
 */
export type ChangeOutcome = 'done' | 'refused' | 'givenUp' | 'lost';

export interface ChangeOptions
  extends ConfirmationOptions, Pick<RequestOptions, 'body' | 'query' | 'reportFailure'> {
  /**
   * Checks whether the change was applied. Returns `undefined` if unknown. Polled after a lost response, before any error is
   * shown, until the change can no longer arrive (`isLast`): nothing else may change the same thing until then. Also called
   * before the change is sent if the previous request got no response.
   */
  readonly isApplied?: ((isLast: boolean) => Promise<boolean | undefined>) | undefined;
  /** How long the back end can take for a change whose connection was lost. */
  readonly maxProcessingTime?: number;
  /**
   * Set if the back end refuses duplicates. The OS may resend a request, so `isApplied` is checked before an error is shown.
   */
  readonly refusesDuplicates?: boolean;
}

/**
 * Sends what the customer changes, except for orders and sign-ups. If the session has expired, it prompts for the password,
 * then resends. Reports a failure only once it is certain that the change was not applied, or that nobody can tell.
 */
export async function changeAtBackEnd(
  caller: Caller,
  method: Method,
  path: Path,
  options: ChangeOptions = {},
): Promise<ChangeOutcome> {
  const { isApplied, refusesDuplicates = false } = options;
  const http = HttpService.instance();
  const fail = (failure: Failure): ChangeOutcome => {
    reportFailure(failure, options);
    return failure.status === 'sessionExpired' ? 'givenUp' : failure.status;
  };
  const notSent: Failure = { status: 'refused', report: () => http.reportNoResponse(caller) };

  // The connection may still be down, or an earlier attempt may have been applied.
  if (isApplied && http.connection.isLost) {
    const wasApplied = await withShortTimeout(isApplied(false));
    if (wasApplied) return 'done';
    if (wasApplied === undefined && http.connection.isLost) return fail(notSent);
  }

  const wasOffline = isOffline();
  const result = await send(caller, method, path, options);
  switch (result.status) {
    case 'ok':
      return 'done';
    case 'signedOut':
      return 'refused';
    case 'sessionExpired':
      return fail(result);
    case 'refused':
      if (refusesDuplicates && (await isApplied?.(true))) return 'done';
      return fail(result);
    case 'lost':
      if ((await wasOffline) && (await isOffline())) {
        http.withdraw(caller, options);
        return fail(notSent);
      }
      return isApplied ? checkLost(caller, isApplied, options) : fail(result);
  }
}

const isOffline = () => network.isOff().catch(() => false);

async function send(
  caller: Caller,
  method: Method,
  path: Path,
  options: ChangeOptions,
): Promise<Result<HttpResponse>> {
  const codes = Object.keys(options.refusals ?? {}).map(Number);
  const result = await requestForResult(caller, method, path, {
    // Even a GET may have been applied: check that before any retry.
    noRetryOnTimeout: true,
    ...options,
    allowReauthCancel: 'inPlace',
    // The envelope of any 400 can hold one of these codes.
    allowedStatusCodes: codes.length > 0 ? [400, ...codes] : codes,
  });
  if (result.status !== 'ok') return result;
  return unconfirmedChange(result.value, caller, options) ?? result;
}

/** Polls until the change was applied, or can no longer arrive. The back end may go on after the app's own time limit. */
async function checkLost(
  caller: Caller,
  isApplied: NonNullable<ChangeOptions['isApplied']>,
  options: ChangeOptions,
): Promise<ChangeOutcome> {
  const { maxProcessingTime = defaultProcessingTime } = options;
  const wasApplied = await pollUntil(maxProcessingTime, async (isLast) => {
    if (isFromPreviousCustomer(caller.event)) return false;
    return (await checkApplied(caller, () => isApplied(isLast))) || undefined;
  });
  if (wasApplied === true) return 'done';
  const http = HttpService.instance();
  const report = () =>
    wasApplied === 'givenUp' ? http.reportUnknownResult(caller) : http.reportNoResponse(caller);
  reportFailure({ status: 'lost', report }, options);
  return 'lost';
}
