import type { Caller } from '../../blocs/bloc_event_state_base';
import { network } from '../../platform/network';
import { pollUntil } from '../../shared/poll_until';
import { isFromPreviousCustomer } from '../../shared/event_origin';
import type { HttpResponse } from '../../shared/http_client';
import type { Path } from '../../shared/url';
import { HttpService } from '../http_service';
import { checkApplied, withShortTimeout, requestForResult } from './back_end_call';
import type { AppliedCheck, Method, BackEndRequestOptions } from './back_end_call';
import { unconfirmedChange } from './change_confirmation';
import type { ConfirmationOptions } from './change_confirmation';
import { reportFailure } from './result';
import type { Failure, ReportOptions, Result } from './result';

/** How long the back end may still take to apply a change after its response was lost, in milliseconds. */
export const defaultProcessingTime = 10_000;

export type ChangeOutcome =
  /** The change was applied. */
  | 'done'
  /** The back end refused the change, the change was never sent, or the session ended before the response. */
  | 'refused'
  /** The customer cancelled the password prompt, so the change was not applied. */
  | 'givenUp'
  /**
   * The response was lost, and no check has found the change. It may have been applied: check again before you resend
   * it.
   */
  | 'lost';

export interface ChangeOptions
  extends ConfirmationOptions, Pick<BackEndRequestOptions, 'body' | 'query' | 'reportFailure'> {
  /**
   * Checks whether the change was applied. Returns `undefined` if that is unknown. Load the data with `silent`.
   * - Called repeatedly after a lost response, before any error is shown. In that time, don't send another change of
   *   the same data: the check could mistake the result of one change for that of the other.
   * - Also called before the change is sent, if the app's latest request got no response. If it returns true then, the
   *   change is not sent.
   * - `isLast` is true once the back end can no longer apply the change later: in the last call after a lost response,
   *   and in each call after a refusal.
   */
  readonly isApplied?: ((isLast: boolean) => Promise<boolean | undefined>) | undefined;
  /** How long to poll `isApplied` after a lost response or a refusal, in milliseconds. */
  readonly maxProcessingTime?: number;
  /**
   * Set if the back end refuses to apply the same change twice. Phones and browsers can resend a request on their own.
   * A refusal can then be for the duplicate, so `isApplied` is checked before an error is shown.
   */
  readonly refusesDuplicates?: boolean;
}

/**
 * Sends a change that the customer has made. If the session has expired, prompts for the password, then resends the
 * change. If the response is lost, checks with `isApplied` whether the change was applied, before showing an error. Not
 * for orders and sign-ups, which have code of their own.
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

  // If the app's latest request got no response, that request may have been an earlier attempt at this change. Don't
  // send the change again if the earlier attempt was applied.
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
      return refusesDuplicates && (await isDuplicate(options)) ? 'done' : fail(result);
    case 'lost':
      // Offline before and after the request: the change never left the device.
      if ((await wasOffline) && (await isOffline())) {
        http.nonRetryable.withdraw(caller, options);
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
    // Some changes are GET requests. Don't resend these after a timeout: check first whether they were applied.
    noRetryOnTimeout: true,
    ...options,
    allowReauthCancel: 'inPlace',
    // If `refusals` lists codes, `HttpService` must return these, and 400, as successes: `unconfirmedChange` handles
    // them below.
    allowedStatusCodes: codes.length > 0 ? [400, ...codes] : codes,
  });
  if (result.status !== 'ok') return result;
  return unconfirmedChange(result.value, caller, options) ?? result;
}

/**
 * After a refusal, checks whether the change was applied: the OS can send a request twice, and the back end then
 * refuses only the duplicate. Repeats the check until it has a result, since the connection may still be bad.
 */
const isDuplicate = ({ isApplied, maxProcessingTime = defaultProcessingTime }: ChangeOptions) =>
  isApplied && pollUntil(maxProcessingTime, () => isApplied(true));

async function checkLost(
  caller: Caller,
  isApplied: NonNullable<ChangeOptions['isApplied']>,
  options: ChangeOptions,
): Promise<ChangeOutcome> {
  const { maxProcessingTime = defaultProcessingTime } = options;
  const check = await pollUntil(maxProcessingTime, async (isLast) => {
    if (isFromPreviousCustomer(caller.event)) return 'unknown';
    const result = await checkApplied(caller, () => isApplied(isLast));
    return result === 'applied' || result === 'promptCancelled' ? result : undefined;
  });
  return check === 'applied' ? 'done' : reportLost(caller, check, options);
}

/** Reports a change whose response was lost. `check` is the result of the last check whether the change was applied. */
export function reportLost(
  caller: Caller,
  check: AppliedCheck | undefined,
  options: ReportOptions,
): 'lost' {
  const http = HttpService.instance();
  const report = () =>
    check === 'promptCancelled' ? http.reportUnknownResult(caller) : http.reportNoResponse(caller);
  reportFailure({ status: 'lost', report }, options);
  return 'lost';
}
