import type { HttpResponse } from '../../shared/http_client';
import { responseJson } from './response_json';

/** The code inside the envelope. A body without a readable one says nothing about success. */
export function envelopeCode(reply: HttpResponse): number | undefined {
  try {
    const json = responseJson(reply) as { metaData?: { responseCode?: unknown } };
    const code = json.metaData?.responseCode;
    return Number.isInteger(code) ? (code as number) : undefined;
  } catch {
    return undefined;
  }
}

export const hasExpiredSession = (reply: HttpResponse): boolean =>
  reply.status === 401 || envelopeCode(reply) === 401;

/** The back end is closed for maintenance, whether it says so itself or a gateway does. */
export const isInMaintenance = (reply: HttpResponse): boolean =>
  reply.status === 503 || envelopeCode(reply) === 503;
