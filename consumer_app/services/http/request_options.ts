import type { ReportOptions } from './result';

export interface CheckOptions extends ReportOptions {
  readonly headers?: Readonly<Record<string, string>>;
  /**
   * Codes that count as success besides 200 to 299. A 401 from the back end never does: it means that the session has
   * expired.
   */
  readonly allowedStatusCodes?: readonly number[];
  /**
   * Codes of failures for which `fallbackMessage` is a complete message. For most other codes, the dialog shows a
   * sentence about the network above it.
   */
  readonly serverMessageCodes?: readonly number[];
  /** The error text if the response contains none. */
  readonly fallbackMessage?: string;
  /**
   * What happens if the session has expired. False opens the login page. True prompts for the password, then emits the
   * caller's event again. `'inPlace'` prompts for the password, then resends only this request, while the caller waits.
   */
  readonly allowReauthCancel?: boolean | 'inPlace';
  /** False keeps the query out of all logs. Set this if the query contains secrets or personal data. */
  readonly logRequestParams?: boolean;
  /**
   * Set to false if the request is not idempotent. Unless the back end refuses the request, errors of the caller's
   * event then have no "Retry", even if a different request of the event has failed. So load data after the change with
   * a separate event.
   */
  readonly allowRetry?: boolean;
}

export interface GetOptions extends Pick<
  CheckOptions,
  'allowReauthCancel' | 'allowedStatusCodes' | 'reportFailure'
> {
  /** If false, only the HTTP status is checked, not the `responseCode` inside the response. */
  readonly expectingJsonResponse?: boolean;
  /** How long each attempt may take, in milliseconds. A GET request can have two attempts. */
  readonly timeLimit?: number;
  /** Set to skip the second attempt after a timeout. */
  readonly noRetryOnTimeout?: boolean;
}

export interface PostOptions extends CheckOptions {
  /** The body of the request. An object is sent as JSON. For a text or bytes, set the content type in `headers`. */
  readonly body?: object | string | Uint8Array;
  readonly timeLimit?: number;
}

export type RequestOptions = PostOptions & GetOptions;
