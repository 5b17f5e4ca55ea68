import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpResponse } from '../../shared/http_client';
import type { JsonObject } from '../../shared/json_model';
import { HttpService } from '../http_service';
import { strings } from '../string_service';
import { envelopeCode } from './envelope_code';
import { readFailureText } from './read_failure_text';
import { responseJson } from './response_json';
import type { CheckOptions } from './request_options';
import type { Failure } from './result';

/** Options that decide which responses confirm a change, and how the other responses are reported. */
export interface ConfirmationOptions extends Pick<
  CheckOptions,
  'allowRetry' | 'fallbackMessage' | 'logRequestParams'
> {
  /**
   * By default, only a `responseCode` of 200 confirms the change. The back end refuses some changes, such as a new
   * password, with a code from 201 to 299. If this is false, any successful response confirms the change, even an empty
   * one, unless it is a web page.
   */
  readonly requiresResponseCode?: boolean;
  /**
   * The codes after which a retry would be refused, too, with the error texts for these. The errors have no "Retry".
   * With `undefined`, the error shows the text in the response. A response without a `responseCode` then counts as
   * `lost`, since it may be from a gateway.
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
export function changeFailureIn(
  response: HttpResponse,
  caller: Caller,
  options: ConfirmationOptions,
): Failure | undefined {
  const { allowRetry, fallbackMessage, logRequestParams, refusals } = options;
  const refusalText = refusals?.[envelopeCode(response) ?? response.status];
  const hasRefusalText = refusalText !== undefined;
  const outcome = hasRefusalText ? 'refused' : outcomeIn(response, options);
  if (outcome === 'done') return undefined;

  const isRefused = outcome === 'refused';
  const report = HttpService.instance().reports.logFailure(
    refusalText ?? fallbackMessage,
    response,
    caller,
    {
      // Offer no "Retry" after a refusal: the back end would refuse the change again.
      allowRetry: isRefused ? false : allowRetry,
      logRequestParams,
      overrideServerMessage: hasRefusalText,
      serverMessage: hasRefusalText,
    },
  );
  return isRefused
    ? { status: outcome, refusal: refusalText ?? textOf(response, fallbackMessage), report }
    : { status: outcome, report };
}

function outcomeIn(
  response: HttpResponse,
  { accepts = () => true, requiresResponseCode = true }: ConfirmationOptions,
): 'done' | 'refused' | 'lost' {
  // The response is a web page, such as the login page of a hotel's Wi-Fi.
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
  return readFailureText(body, { text, isCompleteText: false, responseCode: 0 }).text;
}
