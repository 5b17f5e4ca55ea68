import { jsonModel, text } from '../shared/json_model';
import type { PushData } from '../platform/push_messages';

/** A push message from the shop, with its text and the data that determines which page it opens. */
export class TavirPushMessage extends jsonModel({
  message: text,
  urlString: text,
  alertType: text,
  wallPostId: text,
  focusId: text,
  nId: text,
  imageUrl: text,
}) {
  get alertTypeNum(): number {
    const code = this.alertType?.trim() ?? '';
    return /^-?\d+$/.test(code) ? Number(code) : 0;
  }

  /** Returns `undefined` if the message is not from the shop, or has no text. */
  static fromData(data: PushData): TavirPushMessage | undefined {
    const payload = payloadOf(data);
    if (typeof payload !== 'string') return undefined;
    try {
      const message = TavirPushMessage.fromJson(JSON.parse(payload));
      return message.message === undefined ? undefined : message;
    } catch {
      return undefined;
    }
  }
}

function payloadOf(data: PushData): unknown {
  const topLevelPayload = data.payload ?? undefined;
  if (topLevelPayload !== undefined || (data.aps ?? undefined) !== undefined)
    return topLevelPayload;
  return (data.data as PushData | undefined)?.payload;
}
