import { refused, type BackendResponse } from './backend_response.ts';
import type { Call } from './route.ts';
import { segmentsOf } from './router.ts';
import { isWhole, longestDelay, refuse } from './rule_values.ts';

type FaultKind =
  | { fault: 'slow' | 'late'; value: number }
  | { fault: 'status' | 'code'; value: number; message: string }
  | { fault: 'text'; value: string; status: number }
  | { fault: 'drop' | 'lost' | 'lostSilently' };

type Target = Pick<Call, 'method' | 'path'>;
type Fault = FaultKind & { method: string; path: string; timesLeft: number };

/** The faults that tests or developers have set for the next calls, such as a slow or lost response. */
export class Faults {
  private faults: Fault[] = [];

  add(rule: Record<string, unknown>): void {
    this.faults.push(parseFault(rule));
  }

  clear(): void {
    this.faults = [];
  }

  /**
   * Simulates the first fault that is set for this request. If none is set, returns the response of `handleRequest`.
   */
  async apply(call: Target, handleRequest: () => BackendResponse): Promise<BackendResponse> {
    const fault = this.faults.find((each) => each.timesLeft > 0 && matches(each, call));
    if (!fault) return handleRequest();
    fault.timesLeft -= 1;
    switch (fault.fault) {
      case 'slow': {
        // Do the work before the delay. So the response can be stale when it arrives, like a slow one from a real shop.
        const response = handleRequest();
        await new Promise<void>((resolve) => {
          setTimeout(resolve, fault.value).unref();
        });
        return response;
      }
      case 'late':
        setTimeout(handleRequest, fault.value).unref();
        return cutResponse;
      case 'status':
        return refused(fault.value, fault.message);
      case 'code':
        return { ...refused(fault.value, fault.message), status: 200 };
      case 'text':
        return {
          status: fault.status,
          headers: { 'content-type': 'text/plain' },
          body: fault.value,
        };
      case 'lost':
        handleRequest();
        return cutResponse;
      case 'lostSilently':
        handleRequest();
        return { ...cutResponse, cut: 'silently' };
      case 'drop':
        return cutResponse;
    }
  }
}

const cutResponse: BackendResponse = { status: 0, headers: {}, body: '', cut: 'noticeably' };

function matches(fault: Fault, { method, path }: Target): boolean {
  if (fault.method !== method) return false;
  return fault.path.endsWith('*') ? path.startsWith(fault.path.slice(0, -1)) : path === fault.path;
}

function parseFault(rule: Record<string, unknown>): Fault {
  const { method, path, times = 1 } = rule;
  if (typeof method !== 'string' || !/^(GET|POST|PUT|PATCH|DELETE)$/i.test(method)) {
    return refuse('"method" must be GET, POST, PUT, PATCH or DELETE.');
  }
  const segments = typeof path === 'string' ? segmentsOf(path) : undefined;
  if (!segments) return refuse('"path" must be a path such as "cart/add" or "wines/*".');
  if (!isWhole(times, 1, Infinity)) return refuse('"times" must be a whole number above 0.');
  return {
    ...parseKind(rule),
    method: method.toUpperCase(),
    path: segments.join('/'),
    timesLeft: times,
  };
}

function parseKind({ fault, value, message, status = 200 }: Record<string, unknown>): FaultKind {
  switch (fault) {
    case 'slow':
    case 'late':
      if (!isWhole(value, 0, longestDelay)) {
        return refuse(`"value" must be the delay in milliseconds, at most ${longestDelay}.`);
      }
      return { fault, value };
    case 'status':
    case 'code':
      if (!isWhole(value, 200, 999)) return refuse('"value" must be a number from 200 to 999.');
      // The fault `status` simulates an error from a proxy. Proxies don't know the shop's messages, so the message is
      // empty by default.
      return {
        fault,
        value,
        message: typeof message === 'string' ? message : fault === 'code' ? codeMessage : '',
      };
    case 'text':
      if (typeof value !== 'string') return refuse('"value" must be the text of the response.');
      if (!isWhole(status, 200, 999)) return refuse('"status" must be a number from 200 to 999.');
      return { fault, value, status };
    case 'drop':
    case 'lost':
    case 'lostSilently':
      return { fault };
    default:
      return refuse('"fault" must be slow, late, status, code, drop, lost, lostSilently or text.');
  }
}

const codeMessage = 'Sorry, we could not do that just now.';
