export interface Reply {
  status: number;
  headers: Record<string, string>;
  body: string | Uint8Array;
  /**
   * The connection ends here, and the caller gets no reply at all. When it ends silently, the system
   * may send the request again by itself, a POST too: then it is done twice.
   */
  cut?: 'noticeably' | 'silently';
}

/** Thrown by a route to end the call with this reply. */
export class Refusal extends Error {
  readonly reply: Reply;

  constructor(reply: Reply) {
    super('The call was refused');
    this.reply = reply;
  }
}

export function ok(data: object = {}, message = 'OK'): Reply {
  return envelope(200, message, data);
}

export function refused(code: number, message: string, data: object = {}): Reply {
  return envelope(code, message, data);
}

/** For the few callers that read the code only when the HTTP status is 200. */
export function withHttpStatus(status: number, reply: Reply): Reply {
  return { ...reply, status };
}

/** A reply without the envelope. */
export function bareJson(value: unknown, status = 200): Reply {
  return {
    status,
    // The app never relied on it, so nobody has seen to it that phones keep none of this.
    headers: { 'content-type': 'application/json; charset=utf-8', 'cache-control': 'max-age=60' },
    body: JSON.stringify(value),
  };
}

export function plainText(body: string): Reply {
  return { status: 200, headers: { 'content-type': 'text/plain; charset=utf-8' }, body };
}

export function picture(svg: string): Reply {
  return {
    status: 200,
    headers: { 'content-type': 'image/svg+xml; charset=utf-8', 'cache-control': 'max-age=300' },
    body: svg,
  };
}

/** Something that a customer has sent. */
export const file = ({ bytes, type }: { bytes: Uint8Array; type: string }): Reply => ({
  status: 200,
  headers: { 'content-type': type, 'cache-control': 'no-cache' },
  body: bytes,
});

function envelope(code: number, message: string, data: object): Reply {
  return bareJson(
    { metaData: { responseCode: code, responseMessage: message }, responseData: data },
    code,
  );
}
