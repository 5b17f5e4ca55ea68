import type { Caller } from '../../blocs/bloc_event_state_base';
import { network } from '../../platform/network';
import { pollUntil } from '../../shared/poll_until';
import { isFromPreviousCustomer } from '../../shared/customer_guard';
import type { Path } from '../../shared/url';
import { HttpService } from '../http_service';
import { checkApplied, withShortTimeout, requestBackEnd } from './back_end_call';
import type { Method, RequestOptions } from './back_end_call';
import { confirmsChange } from './change_confirmation';
import type { Failure } from './response_checks';

/** A change whose connection was cut can still reach the back end for so long. */
export const defaultProcessingTime = 10_000;

/**
 * What comes of a change. Of one that is refused the customer reads why. One is given up where the session has ended, and
 * they would not give their password: it was not made. One that is lost may have been made all the same where nothing could
 * say what holds: look before you offer it again.
 */
export type ChangeOutcome = 'done' | 'refused' | 'givenUp' | 'lost';

export interface ChangeOptions extends Omit<RequestOptions, 'allowReauthCancel'> {
  /**
   * Reads once whether the change was made; nothing when that is not known. After a lost answer it is asked until it
   * says yes, or the change can no longer arrive (`isLast`), before the customer is told anything. Until then nothing
   * else may change the same thing. Without it they read of the failure at once. Where the request before the change got
   * no answer, it is also asked before anything is sent.
   */
  readonly isApplied?: (isLast: boolean) => Promise<boolean | undefined>;
  /** How long the back end can be at work on a change whose connection has gone. */
  readonly maxProcessingTime?: number;
  /**
   * Phones and browsers send some requests twice by themselves, and the back end can refuse the second one, since it
   * is done already. `isApplied` then looks before the customer reads of a refusal.
   */
  readonly refusesDuplicates?: boolean;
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

/** What came of sending a change. */
interface Trouble {
  failure?: Failure;
  /** The customer has not read of it yet: the change can be made all the same, or may not have left the device. */
  tell?: () => void;
}

/**
 * What the customer changes goes out here, but for orders, sign-ups and what loads something by the way. Where the session
 * has ended, it waits until they have given their password in place, and is made then.
 */
export async function changeAtBackEnd(
  caller: Caller,
  method: Method,
  path: Path,
  options: ChangeOptions = {},
): Promise<ChangeOutcome> {
  const known = await lookFirst(caller, options);
  if (known) return known;
  const wasOff = isNetworkOff();
  const trouble = await send(caller, method, path, options);
  if (!trouble) return 'done';
  const isKeptHere = trouble.failure === 'lost' && (await wasOff) && (await isNetworkOff());
  // Nothing has left the device: the customer need not wait until it could have arrived, and can try again.
  if (isKeptHere) {
    HttpService.instance().noteUnsent(caller, options);
    return tellUnsent(caller, options);
  }
  return lookAfter(caller, trouble, options);
}

const isNetworkOff = () => network.isOff().catch(() => false);

/**
 * After a request without an answer a read finds out whether there is still no connection: a change could arrive although
 * it seems to fail, and the customer would have to wait until that is known. An earlier try can also have been made.
 */
async function lookFirst(
  caller: Caller,
  options: ChangeOptions,
): Promise<ChangeOutcome | undefined> {
  const { isApplied } = options;
  const { connection } = HttpService.instance();
  if (!isApplied || !connection.isLost) return undefined;
  const isMade = await withShortTimeout(isApplied(false));
  if (isMade) return 'done';
  const isOut = isMade === undefined && connection.isLost;
  return isOut ? tellUnsent(caller, options) : undefined;
}

function tellUnsent(caller: Caller, options: ChangeOptions): ChangeOutcome {
  tellOf('refused', silenceFor(caller), options);
  return 'refused';
}

const silenceFor = (caller: Caller) => () => HttpService.instance().reportNoResponse(caller);

/** Whoever has sent the change can know better whether the customer is to hear of its failure. */
function tellOf(failure: Failure, tell: () => void, { onFailure }: ChangeOptions): void {
  if (onFailure?.(failure, tell) ?? true) tell();
}

/** Gives nothing when the back end has said yes. */
async function send(
  caller: Caller,
  method: Method,
  path: Path,
  options: ChangeOptions,
): Promise<Trouble | undefined> {
  const trouble: Trouble = {};
  const onFailure = (found: Failure, tell = silenceFor(caller)) => {
    trouble.failure = found;
    const isOpen = found === 'lost' || (found === 'refused' && options.refusesDuplicates);
    if (isOpen) trouble.tell = tell;
    return !isOpen && (options.onFailure?.(found, tell) ?? true);
  };
  const codes = Object.keys(options.refusals ?? {}).map(Number);
  const reply = await requestBackEnd(caller, method, path, {
    // It can have been made, even by a GET: that is looked up rather than tried again.
    noRetryOnTimeout: true,
    ...options,
    allowReauthCancel: 'inPlace',
    onFailure,
    // Such a code can stand within any refusal.
    allowedStatusCodes: codes.length > 0 ? [400, ...codes] : codes,
  });
  return reply && confirmsChange(reply, caller, options, onFailure) ? undefined : trouble;
}

async function lookAfter(
  caller: Caller,
  { failure, tell }: Trouble,
  options: ChangeOptions,
): Promise<ChangeOutcome> {
  const { isApplied, maxProcessingTime = defaultProcessingTime } = options;
  if (failure === 'sessionExpired') return 'givenUp';
  if (failure !== 'lost') {
    // What the back end has refused can no longer arrive, so one look tells.
    if (tell && (await isApplied?.(true))) return 'done';
    if (tell) tellOf('refused', tell, options);
    // Without any failure somebody else has signed in, and nothing was sent.
    return 'refused';
  }
  if (!isApplied) {
    if (tell) tellOf(failure, tell, options);
    return failure;
  }
  const look = async (isLast: boolean) =>
    // Whoever has asked for it may have signed out.
    isFromPreviousCustomer(caller.event)
      ? false
      : (await checkApplied(caller, () => isApplied(isLast))) || undefined;
  // The app itself cuts the connection of a change that takes too long, while the back end may go on.
  const found = await pollUntil(maxProcessingTime, look);
  if (found === true) return 'done';
  const http = HttpService.instance();
  const isUnchecked = found === 'givenUp';
  tellOf(
    'lost',
    () => (isUnchecked ? http.tellOfUnknownResult(caller) : http.reportNoResponse(caller)),
    options,
  );
  return 'lost';
}
