import type { Caller } from '../../blocs/bloc_event_state_base';
import { network } from '../../platform/network';
import { pollUntil } from '../../shared/poll_until';
import { isFromPreviousCustomer } from '../../shared/event_origin';
import type { HttpResponse } from '../../shared/http_client';
import type { Path } from '../../shared/url';
import { HttpService } from '../http_service';
import { checkApplied, withShortTimeout, requestUnparsedForResult } from './back_end_call';
import type { AppliedCheck, Method, BackEndRequestOptions } from './back_end_call';
import { changeFailureIn } from './change_confirmation';
import type { ConfirmationOptions } from './change_confirmation';
import { reportFailure } from './result';
import type { Failure, ReportOptions, Result } from './result';

/**
 * How long the app checks whether a change was applied, in milliseconds. After a lost response, the back end may still
 * be working on the change.
 */
export const defaultProcessingTime = 10_000;

export type ChangeOutcome =
  /** The change was applied. */
  | 'done'
  /**
   * The back end refused the change, or the app never sent it. Also returned if the session ends before the response
   * arrives: the change may then have been applied, but no page needs its outcome any more.
   */
  | 'refused'
  /** The customer cancelled the password prompt, so the change was not applied. */
  | 'givenUp'
  /**
   * The response was lost, and no check has found the change. It may have been applied: check again before you resend
   * it.
   */
  | 'lost';

export interface ChangeOptions
  extends ConfirmationOptions, Pick<BackEndRequestOptions, 'body' | 'query' | 'onFailure'> {
  /**
   * Checks whether the change was applied. Return `undefined` if that is unknown.
   * - Load the data with `silent`. Until the check ends, don't send other changes of the same data: the check could
   *   mistake them for this change.
   * - Called repeatedly after a lost response. If `refusesDuplicates` is set, also called after a refusal.
   * - Also called before the change is sent, if the app's latest request got no response: the customer may be retrying
   *   the change. If it is already applied, the app doesn't send it.
   * - `isLast` is true if the back end can no longer be working on the change, so that the result is final.
   */
  readonly isApplied?: ((isLast: boolean) => Promise<boolean | undefined>) | undefined;
  /** How long to poll `isApplied` after a lost response or a refusal, in milliseconds. */
  readonly maxProcessingTime?: number;
  /**
   * Set if the back end refuses a change that is already applied. Phones and browsers can send a request twice. After a
   * refusal, the app therefore calls `isApplied` before it shows an error.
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

  // If the app's latest request got no response, the customer may be retrying this change. First check whether the
  // change was already applied.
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
    case 'sessionEnded':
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
  const result = await requestUnparsedForResult(caller, method, path, {
    // Some changes are GET requests. Don't resend these after a timeout: check first whether they were applied.
    noRetryOnTimeout: true,
    isChange: true,
    ...options,
    allowReauthCancel: 'resend',
    // `HttpService` would report these codes with a "Retry". Accept them here, so that `changeFailureIn` below reports
    // them without one.
    allowedStatusCodes: Object.keys(options.refusals ?? {}).map(Number),
  });
  if (result.status !== 'ok') return result;
  return changeFailureIn(result.value, caller, options) ?? result;
}

/**
 * True if the refused request was only a duplicate: phones can send a request twice, and the first one has applied the
 * change. Repeats a failed check, since the connection may still be bad.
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

/**
 * Reports that the response to a change was lost. If `check` is `promptCancelled`, the error says that the change may
 * have been saved.
 */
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
