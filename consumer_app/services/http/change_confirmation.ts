import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpResponse } from '../../shared/http_client';
import type { JsonObject } from '../../shared/json_model';
import { HttpService } from '../http_service';
import { strings } from '../string_service';
import type { ChangeOptions } from './changes';
import { envelopeCode } from './envelope_code';
import { readFailureText } from './failure_text';
import { responseJson } from './response_json';
import type { CheckOptions } from './response_checks';

/**
 * Whether an answer that passed the client's checks says that the change was made. If it does not, `onFailure` hears of it,
 * and the customer reads why.
 */
export function confirmsChange(
  reply: HttpResponse,
  caller: Caller,
  options: ChangeOptions,
  onFailure: NonNullable<CheckOptions['onFailure']>,
): boolean {
  const { accepts = () => true, needsConfirmation = true, refusals = {}, showRefusal } = options;
  const code = envelopeCode(reply);
  const refusal = refusals[code ?? reply.status];
  const isConfirmed = needsConfirmation ? code === 200 : (code ?? reply.status) < 300;
  const isAccepted = refusal === undefined && isConfirmed && isYes(reply, accepts);
  if (isAccepted) return true;
  // Any other code says no. Without one, or with content that says nothing, nobody knows.
  const isRefused = refusal !== undefined || (code !== undefined && isAccepted !== undefined);
  if (isRefused && options.onRejected) {
    options.onRejected();
    return false;
  }
  HttpService.instance().handleNetworkError(
    refusal ?? options.fallbackMessage,
    reply,
    caller,
    undefined,
    {
      // The back end would say the same again.
      allowRetry: isRefused ? false : options.allowRetry,
      logRequestParams: options.logRequestParams,
      emitErrorEvent(showDialog) {
        if (!isRefused) return onFailure('lost', showDialog);
        const tell = showRefusal
          ? () => showRefusal(refusal ?? textOf(reply, options.fallbackMessage))
          : showDialog;
        if (onFailure('refused', tell)) tell();
        return false;
      },
      overrideServerMessage: refusal !== undefined,
      serverMessage: refusal !== undefined,
    },
  );
  return false;
}

function isYes(reply: HttpResponse, accepts: (data: unknown) => boolean): boolean | undefined {
  if (/^\s*</.test(reply.body)) return undefined;
  try {
    return accepts(contentOf(reply));
  } catch {
    return undefined;
  }
}

/** None where the reply is empty, or a mere word. */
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
