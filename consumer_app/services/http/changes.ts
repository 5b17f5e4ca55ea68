import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpReply } from '../../shared/http_client';
import { askUntil } from '../../shared/ask_until';
import { isFromFormerCustomer } from '../../shared/former_customer';
import type { JsonObject } from '../../shared/json_model';
import type { Path } from '../../shared/web_address';
import { HttpService } from '../http_service';
import { strings } from '../string_service';
import { replyJson } from './reply_json';
import { lookSoon, requestBackEnd } from './back_end_call';
import type { Method, RequestOptions } from './back_end_call';
import { envelopeCode } from './envelope_code';
import { readFailureText } from './failure_text';
import type { Failure } from './reply_checks';

/** A change whose connection was cut can still reach the back end for so long. */
export const longestChange = 10_000;

/**
 * What comes of a change. Of one that is refused the customer reads why. One that waits for a sign-in was not made yet,
 * and is sent again after it. One that is lost may have been made all the same where nothing could say what holds: look
 * before you offer it again.
 */
export type ChangeOutcome = 'done' | 'refused' | 'waitsForSignIn' | 'lost';

export interface ChangeOptions extends RequestOptions {
  /**
   * Reads once whether the change was made; nothing when that is not known. After a lost answer it is asked until it
   * says yes, or the change can no longer arrive (`isLast`), before the customer is told anything. Until then nothing
   * else may change the same thing. Without it they read of the failure at once. Where the request before the change got
   * no answer, it is also asked before anything is sent.
   */
  readonly holds?: (isLast: boolean) => Promise<boolean | undefined>;
  /** How long the back end can be at work on a change whose connection has gone. */
  readonly longestWay?: number;
  /**
   * Phones and browsers send some requests twice by themselves, and the back end can refuse the second one, since it
   * is done already. `holds` then looks before the customer reads of a refusal.
   */
  readonly refusesRepeats?: boolean;
  /**
   * False for calls of which every good reply is a yes, also a mere word or an empty one. It only has to come from the
   * shop: a hotel's network answers everything with a page of its own.
   */
  readonly needsConfirmation?: boolean;
  /**
   * Refusals with these codes stand, so nobody is offered to try again. A text takes the place of the back end's own
   * words.
   */
  readonly refusals?: Readonly<Record<number, string | undefined>>;
  /** Shows them in the page itself, rather than in a dialog, and why the back end does not confirm the change. */
  readonly showRefusal?: (text: string) => void;
  /** Hears that the back end does not confirm the change, where that is an answer like any other, and no failure. */
  readonly onRejected?: () => void;
  /** Whether the content of a good answer is a yes as well. One that it cannot read leaves that open. */
  readonly accepts?: (data: unknown) => boolean;
}

/**
 * After a request without an answer a read finds out whether there is still no connection: a change could arrive although
 * it seems to fail, and the customer would have to wait until that is known. An earlier try can also have been made.
 */
async function lookFirst({ holds }: ChangeOptions): Promise<'done' | 'unreachable' | undefined> {
  const { connection } = HttpService.instance();
  if (!holds || !connection.isLost) return undefined;
  const isMade = await lookSoon(holds(false));
  if (isMade) return 'done';
  return isMade === undefined && connection.isLost ? 'unreachable' : undefined;
}

/** Everything that the customer changes goes through here. */
export async function changeAtBackEnd(
  caller: Caller,
  method: Method,
  path: Path,
  options: ChangeOptions = {},
): Promise<ChangeOutcome> {
  const {
    accepts = () => true,
    holds,
    longestWay = longestChange,
    needsConfirmation = true,
    onRejected,
    refusals = {},
    refusesRepeats = false,
    showRefusal,
    ...request
  } = options;
  const firstLook = await lookFirst(options);
  if (firstLook === 'done') return firstLook;
  if (firstLook === 'unreachable') {
    const tell = () => HttpService.instance().tellOfSilence(caller);
    if (options.onFailure?.('refused', tell) ?? true) tell();
    return 'refused';
  }
  let failure: Failure | undefined;
  let tellRefusal: (() => void) | undefined;
  const onFailure = (found: Failure, tell?: () => void) => {
    failure = found;
    if (found === 'refused' && refusesRepeats) tellRefusal = tell;
    const isToLookFirst = tellRefusal !== undefined || (found === 'lost' && holds !== undefined);
    return !isToLookFirst && (options.onFailure?.(found, tell) ?? true);
  };
  const codes = Object.keys(refusals).map(Number);
  const reply = await requestBackEnd(caller, method, path, {
    // It can have been made, even by a GET: that is looked up rather than tried again.
    endsOnTimeOut: true,
    ...request,
    onFailure,
    // Such a code can stand within any refusal.
    allowedStatusCodes: codes.length > 0 ? [400, ...codes] : codes,
  });
  if (reply) {
    const code = envelopeCode(reply);
    const refusal = refusals[code ?? reply.status];
    const isConfirmed = needsConfirmation ? code === 200 : (code ?? reply.status) < 300;
    const isAccepted = refusal === undefined && isConfirmed && isYes(reply, accepts);
    if (isAccepted) return 'done';
    // Any other code says no. Without one, or with content that says nothing, nobody knows.
    const isRefused = refusal !== undefined || (code !== undefined && isAccepted !== undefined);
    if (isRefused && onRejected) {
      onRejected();
      return 'refused';
    }
    HttpService.instance().handleNetworkError(
      refusal ?? request.unexplained,
      reply,
      caller,
      undefined,
      {
        // The back end would say the same again.
        allowRetry: isRefused ? false : request.allowRetry,
        logRequestParams: request.logRequestParams,
        emitErrorEvent(showDialog) {
          if (!isRefused) return onFailure('lost');
          const tell = showRefusal
            ? () => showRefusal(refusal ?? textOf(reply, request.unexplained))
            : showDialog;
          if (onFailure('refused', tell)) tell();
          return false;
        },
        overrideServerMessage: refusal !== undefined,
        serverMessage: refusal !== undefined,
      },
    );
  }
  if (tellRefusal) {
    // What the back end has refused can no longer arrive, so one look tells.
    if (await holds?.(true)) return 'done';
    if (options.onFailure?.('refused', tellRefusal) ?? true) tellRefusal();
  }
  if (failure === 'sessionExpired') return 'waitsForSignIn';
  // Without any failure somebody else has signed in, and nothing was sent.
  if (failure !== 'lost') return 'refused';
  if (!holds) return 'lost';
  const look = async (isLast: boolean) =>
    // Whoever has asked for it may have signed out.
    isFromFormerCustomer(caller.event) ? false : (await lookSoon(holds(isLast))) || undefined;
  // The app itself cuts the connection of a change that takes too long, while the back end may go on.
  if (await askUntil(longestWay, look)) return 'done';
  if (options.onFailure?.('lost') !== false) HttpService.instance().tellOfSilence(caller);
  return 'lost';
}

function isYes(reply: HttpReply, accepts: (data: unknown) => boolean): boolean | undefined {
  if (/^\s*</.test(reply.body)) return undefined;
  try {
    return accepts(contentOf(reply));
  } catch {
    return undefined;
  }
}

/** None where the reply is empty, or a mere word. */
function contentOf(reply: HttpReply): unknown {
  try {
    return (replyJson(reply) as JsonObject | null)?.responseData;
  } catch {
    return undefined;
  }
}

function textOf({ body }: HttpReply, text = strings.session.unknownNetworkError): string {
  return readFailureText(body, { text, isServerMessage: false, responseCode: 0 }).text;
}
