import type { ReportOptions } from './result';

export interface CheckOptions extends ReportOptions {
  readonly headers?: Readonly<Record<string, string>>;
  /** Codes that count as success besides 200 to 299. 401 only counts for requests to other services. */
  readonly allowedStatusCodes?: readonly number[];
  /** Codes of failures whose text is a complete message for the customer. */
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
   * Set to false if the request is not idempotent. Unless the back end has refused the request, "Retry" then never
   * emits the event again, even if another of its requests fails. So load data after the change with a separate event.
   */
  readonly allowRetry?: boolean;
}

export interface GetOptions extends Pick<
  CheckOptions,
  'allowReauthCancel' | 'allowedStatusCodes' | 'reportFailure'
> {
  /** False only checks the HTTP status, not the `responseCode` inside the response. */
  readonly expectingJsonResponse?: boolean;
  /** In milliseconds, for each attempt. A GET request can have two. */
  readonly timeLimit?: number;
  /** Skips the second attempt after a timeout. */
  readonly noRetryOnTimeout?: boolean;
}

export interface PostOptions extends CheckOptions {
  /** An object is sent as JSON. For a text or bytes, set the content type in `headers`. */
  readonly body?: object | string | Uint8Array;
  readonly timeLimit?: number;
}

export type RequestOptions = PostOptions & GetOptions;
