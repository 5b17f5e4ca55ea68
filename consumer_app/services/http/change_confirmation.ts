import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpResponse } from '../../shared/http_client';
import type { JsonObject } from '../../shared/json_model';
import { HttpService } from '../http_service';
import { strings } from '../string_service';
import { envelopeCode } from './envelope_code';
import { readFailureText } from './failure_text';
import { responseJson } from './response_json';
import type { CheckOptions } from './request_options';
import type { Failure } from './result';

/** Options that decide which responses confirm a change. */
export interface ConfirmationOptions extends Pick<
  CheckOptions,
  'allowRetry' | 'fallbackMessage' | 'logRequestParams'
> {
  /**
   * If false, any successful response confirms the change, even an empty one, but never a web page. By default, only a
   * `responseCode` of 200 inside the response confirms it.
   */
  readonly requiresResponseCode?: boolean;
  /**
   * Codes with which the back end refuses the change for good, so that the error has no "Retry". Each code has the text
   * to show, or `undefined` to show the back end's own text. With `undefined`, the code must be the `responseCode`
   * inside the response, not only the HTTP status. If any code is listed, refusals with code 400 have no "Retry"
   * either.
   */
  readonly refusals?: Readonly<Record<number, string | undefined>>;
  /**
   * Checks the content of a successful response. Return false if the back end has refused the change. Throw if the
   * content can't be parsed: the change then counts as `lost`.
   */
  readonly accepts?: (data: unknown, code: number | undefined) => boolean;
}

/**
 * Returns `undefined` if the response confirms the change, and otherwise the failure. Pass only responses that
 * `HttpService` has returned as a success.
 */
export function unconfirmedChange(
  response: HttpResponse,
  caller: Caller,
  options: ConfirmationOptions,
): Failure | undefined {
  const { allowRetry, fallbackMessage, logRequestParams, refusals } = options;
  const ownText = refusals?.[envelopeCode(response) ?? response.status];
  const hasOwnText = ownText !== undefined;
  const outcome = hasOwnText ? 'refused' : outcomeIn(response, options);
  if (outcome === 'done') return undefined;

  const isRefused = outcome === 'refused';
  const report = HttpService.instance().reports.logFailure(
    ownText ?? fallbackMessage,
    response,
    caller,
    undefined,
    {
      // Offer no "Retry" after a refusal: the back end would refuse the change again.
      allowRetry: isRefused ? false : allowRetry,
      logRequestParams,
      overrideServerMessage: hasOwnText,
      serverMessage: hasOwnText,
    },
  );
  return isRefused
    ? { status: outcome, refusal: ownText ?? textOf(response, fallbackMessage), report }
    : { status: outcome, report };
}

function outcomeIn(
  response: HttpResponse,
  { accepts = () => true, requiresResponseCode = true }: ConfirmationOptions,
): 'done' | 'refused' | 'lost' {
  // The response is a web page. Public Wi-Fi, such as in a hotel, responds to all requests with its own login page.
  if (/^\s*</.test(response.body)) return 'lost';
  const code = envelopeCode(response);
  const isConfirmed = requiresResponseCode ? code === 200 : (code ?? response.status) < 300;
  try {
    if (isConfirmed && accepts(contentOf(response), code)) return 'done';
  } catch {
    // The content can't be parsed, so it is unknown whether the change was applied.
    return 'lost';
  }
  // Without a `responseCode`, the response may come from a gateway. The back end may still have applied the change.
  return code === undefined ? 'lost' : 'refused';
}

/** Returns `undefined` if the response is not JSON, such as an empty one or a single word. */
function contentOf(response: HttpResponse): unknown {
  try {
    return (responseJson(response) as JsonObject | null)?.responseData;
  } catch {
    return undefined;
  }
}

function textOf({ body }: HttpResponse, text = strings.session.unknownNetworkError): string {
  return readFailureText(body, { text, isServerMessage: false, responseCode: 0 }).text;
}
