import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpResponse } from '../../shared/http_client';
import { HttpService } from '../http_service';
import type { NetworkErrorOptions } from './failure_reports';
import type { CheckOptions } from './response_checks';

/** Reads a reply that passed the client's checks. What cannot be read is reported and gives nothing. */
export function parseResponse<T>(
  reply: HttpResponse,
  caller: Caller,
  read: () => T,
  { onFailure, ...options }: NetworkErrorOptions & Pick<CheckOptions, 'onFailure'> = {},
): T | undefined {
  try {
    return read();
  } catch (error) {
    const { requestAddress } = reply;
    HttpService.instance().handleNetworkError(error as Error, reply, caller, requestAddress, {
      ...options,
      emitErrorEvent: options.emitErrorEvent ?? onFailure?.('lost'),
    });
    return undefined;
  }
}
