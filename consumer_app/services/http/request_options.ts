import type { ReportOptions } from './result';

export interface CheckOptions extends ReportOptions {
  readonly headers?: Readonly<Record<string, string>>;
  /** Codes that count as success beside 200 to 299. 401 never does, unless the request is for another service. */
  readonly allowedStatusCodes?: readonly number[];
  /** Failure codes whose text is the server's own message for the customer. */
  readonly serverMessageCodes?: readonly number[];
  /** The error text where the back end gives none. */
  readonly fallbackMessage?: string;
  /**
   * On a 401: prompts for the password, instead of ending the session. Then the caller's event is emitted again, or with
   * 'inPlace' only the request is resent, while its caller waits.
   */
  readonly allowReauthCancel?: boolean | 'inPlace';
  /** False when the query holds secrets. */
  readonly logRequestParams?: boolean;
  /**
   * False if not idempotent: after a lost response, "Retry" won't send the event again. Load whatever follows the request with
   * an event of its own.
   */
  readonly allowRetry?: boolean;
}

export interface GetOptions extends Pick<
  CheckOptions,
  'allowReauthCancel' | 'allowedStatusCodes' | 'reportFailure'
> {
  readonly expectingJsonResponse?: boolean;
  /** In milliseconds, for each of the two attempts. */
  readonly timeLimit?: number;
  /** Set to skip the second attempt after a time-out. */
  readonly noRetryOnTimeout?: boolean;
}

export interface PostOptions extends CheckOptions {
  /** An object is sent as JSON. A text or bytes need `headers`. */
  readonly body?: object | string | Uint8Array;
  readonly timeLimit?: number;
}

export type RequestOptions = PostOptions & GetOptions;
