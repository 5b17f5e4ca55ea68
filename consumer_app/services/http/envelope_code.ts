import type { HttpReply } from '../../shared/http_client';
import { replyJson } from './reply_json';

/** The code inside the envelope. A body without a readable one says nothing about success. */
export function envelopeCode(reply: HttpReply): number | undefined {
  try {
    const json = replyJson(reply) as { metaData?: { responseCode?: unknown } };
    const code = json.metaData?.responseCode;
    return Number.isInteger(code) ? (code as number) : undefined;
  } catch {
    return undefined;
  }
}

export const hasExpiredSession = (reply: HttpReply): boolean =>
  reply.status === 401 || envelopeCode(reply) === 401;

/** The back end is closed for maintenance, whether it says so itself or a gateway does. */
export const isInMaintenance = (reply: HttpReply): boolean =>
  reply.status === 503 || envelopeCode(reply) === 503;
