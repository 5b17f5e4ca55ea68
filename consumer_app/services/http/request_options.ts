import type { ReportOptions } from './result';

export interface CheckOptions extends ReportOptions {
  readonly headers?: Readonly<Record<string, string>>;
  /**
   * Codes besides 200 to 299 that count as a success. A 401 from the back end is a failure even if it is listed: it
   * means that the session has expired.
   */
  readonly allowedStatusCodes?: readonly number[];
  /**
   * Codes for which the error dialog shows only `fallbackMessage`. For most other codes, it also shows a sentence about
   * the network.
   */
  readonly serverMessageCodes?: readonly number[];
  /** The error text if the response contains none. */
  readonly fallbackMessage?: string;
  /**
   * What happens if the session has expired. False opens the login page. True prompts for the password, then emits the
   * caller's event again. `'inPlace'` prompts for the password, then resends only this request, while the caller waits.
   */
  readonly allowReauthCancel?: boolean | 'inPlace';
  /** Set to false if the query contains secrets or personal data, to keep the query out of all logs. */
  readonly logRequestParams?: boolean;
  /**
   * Set to false if the request isn't idempotent. "Retry" emits the caller's event again, with all its requests. So
   * once this request may have been carried out, no error of the event has a "Retry". Use a separate event to load data
   * after the change.
   */
  readonly allowRetry?: boolean;
}

export interface GetOptions extends Pick<
  CheckOptions,
  'allowReauthCancel' | 'allowedStatusCodes' | 'onFailure'
> {
  /** If false, only the HTTP status is checked, not the `responseCode` inside the response. */
  readonly expectingJsonResponse?: boolean;
  /** The time limit for each attempt, in milliseconds. The app can send a GET request a second time. */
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
