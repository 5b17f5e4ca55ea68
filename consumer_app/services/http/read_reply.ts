import type { BlocEvent, EventReceiver } from '../../blocs/bloc_event_state_base';
import type { HttpReply } from '../../shared/http_client';
import { object } from '../../shared/json_model';
import type { JsonObject } from '../../shared/json_model';
import { HttpService } from '../http_service';
import type { NetworkErrorOptions } from './reply_checks';

/** Reads a reply that passed the client's checks. What cannot be read is reported and gives nothing. */
export function readReply<T>(
  reply: HttpReply,
  read: (json: JsonObject) => T,
  event?: BlocEvent,
  bloc?: EventReceiver,
  options?: NetworkErrorOptions,
): T | undefined {
  return tryToRead(reply, () => read(object(JSON.parse(reply.body))), event, bloc, options);
}

/** The same for replies that hold no JSON, or whose JSON the caller has decoded already. */
export function tryToRead<T>(
  reply: HttpReply,
  read: () => T,
  event?: BlocEvent,
  bloc?: EventReceiver,
  options?: NetworkErrorOptions,
): T | undefined {
  try {
    return read();
  } catch (error) {
    HttpService.instance().handleNetworkError(
      error as Error,
      reply,
      event,
      bloc,
      reply.requestAddress,
      options,
    );
    return undefined;
  }
}
