import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpResponse } from '../../shared/http_client';
import { HttpService } from '../http_service';
import { forOpenPage, valueOrReport } from './result';
import type { ReportOptions } from './result';

/** Parses a response from `requestUnparsed`. If that fails, reports it and returns `undefined`. */
export function parseResponse<T>(
  response: HttpResponse,
  caller: Caller,
  read: () => T,
  options: ReportOptions = {},
): T | undefined {
  try {
    return read();
  } catch (error) {
    const report = HttpService.instance().reports.logFailure(error as Error, response, caller);
    return valueOrReport(forOpenPage({ status: 'lost', report }, caller), options);
  }
}
