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

/** Say which responses confirm a change. */
export interface ConfirmationOptions extends Pick<
  CheckOptions,
  'allowRetry' | 'fallbackMessage' | 'logRequestParams'
> {
  /** False accepts every 2xx response, also a mere word or an empty one. A web page is never accepted. */
  readonly needsConfirmation?: boolean;
  /** Codes of final refusals, which offer no "Retry". A text replaces the back end's own. */
  readonly refusals?: Readonly<Record<number, string | undefined>>;
  /** Returns whether the content of a success confirms the change. Throws if it cannot be parsed: then the result is unknown. */
  readonly accepts?: (data: unknown, code: number | undefined) => boolean;
}

/** Returns `undefined` if the response confirms the change. The client's own checks have passed by then. */
export function unconfirmedChange(
  reply: HttpResponse,
  caller: Caller,
  options: ConfirmationOptions,
): Failure | undefined {
  const { allowRetry, fallbackMessage, logRequestParams, needsConfirmation = true } = options;
  const code = envelopeCode(reply);
  const ownText = options.refusals?.[code ?? reply.status];
  const isConfirmed = needsConfirmation ? code === 200 : (code ?? reply.status) < 300;
  const isAccepted = ownText === undefined && isConfirmed && acceptsContent(reply, code, options);
  if (isAccepted) return undefined;

  // Without a code, or with content that cannot be parsed, the change may have been applied.
  const isRefused = ownText !== undefined || (code !== undefined && isAccepted !== undefined);
  const report = HttpService.instance().reports.logFailure(
    ownText ?? fallbackMessage,
    reply,
    caller,
    undefined,
    {
      // The back end would refuse the change again.
      allowRetry: isRefused ? false : allowRetry,
      logRequestParams,
      overrideServerMessage: ownText !== undefined,
      serverMessage: ownText !== undefined,
    },
  );
  return isRefused
    ? { status: 'refused', refusal: ownText ?? textOf(reply, fallbackMessage), report }
    : { status: 'lost', report };
}

/** Returns `undefined` if the content cannot be parsed. */
function acceptsContent(
  reply: HttpResponse,
  code: number | undefined,
  { accepts = () => true }: ConfirmationOptions,
): boolean | undefined {
  // A hotel's network answers everything with a page of its own.
  if (/^\s*</.test(reply.body)) return undefined;
  try {
    return accepts(contentOf(reply), code);
  } catch {
    return undefined;
  }
}

/** Returns `undefined` if the response is empty, or a mere word. */
function contentOf(reply: HttpResponse): unknown {
  try {
    return (responseJson(reply) as JsonObject | null)?.responseData;
  } catch {
    return undefined;
  }
}

function textOf({ body }: HttpResponse, text = strings.session.unknownNetworkError): string {
  return readFailureText(body, { text, isServerMessage: false, responseCode: 0 }).text;
}
