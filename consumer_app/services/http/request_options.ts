import type { ReportOptions } from './result';

export interface CheckOptions extends ReportOptions {
  readonly headers?: Readonly<Record<string, string>>;
  /**
   * Codes besides 200 to 299 that count as a success. A 401 from the back end is a failure even if it is listed: it
   * means that the session has expired.
   */
  readonly allowedStatusCodes?: readonly number[];
  /** The error text if the response contains none. */
  readonly fallbackMessage?: string;
  /** Codes for which the error dialog shows no sentence about the network above `fallbackMessage`. */
  readonly serverMessageCodes?: readonly number[];
  /**
   * Decides what happens if the session has expired. Despite its name, this option doesn't decide whether the customer
   * can cancel the password prompt: they always can.
   * - False, the default, opens the login page.
   * - True prompts for the password, then emits the caller's event again.
   * - `'resend'` prompts for the password, then resends only this request, while the caller waits.
   */
  readonly allowReauthCancel?: boolean | 'resend';
  /**
   * Set together with `allowReauthCancel`, for changes that must be completed even if their page was closed, and for the
   * reads before them. If the session has expired, the app then prompts for the password at once. `changeAtBackEnd` sets
   * both options itself, and `readModifyWrite` passes them to `read`.
   */
  readonly isChange?: boolean;
  /** Set to false if the query contains secrets or personal data, to keep the query out of all logs. */
  readonly logRequestParams?: boolean;
  /**
   * Set to false if the request isn't idempotent. "Retry" in an error dialog emits the caller's event again, which
   * resends all its requests. So once this request may have been carried out, the event's errors have no "Retry". Load
   * data after the change in a separate event, so that its errors keep their "Retry".
   */
  readonly allowRetry?: boolean;
}

export interface GetOptions extends Pick<
  CheckOptions,
  'allowReauthCancel' | 'allowedStatusCodes' | 'onFailure'
> {
  /**
   * By default, the `responseCode` inside the response must be a success, too. False checks only the HTTP status.
   * Despite the option's name, neither requires that the response is JSON.
   */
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
