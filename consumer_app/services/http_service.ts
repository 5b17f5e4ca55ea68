import type { Caller, EventReceiver } from '../blocs/bloc_event_state_base';
import { MetricHttpClient } from './http/metric_http_client';
import { isFromPreviousCustomer, recordOrigin } from '../shared/event_origin';
import { TimeOutError, platformHttpClient, withTimeLimit } from '../shared/http_client';
import type { HttpClient, HttpResponse, HttpRequest } from '../shared/http_client';
import { hasPathTraversal } from '../shared/url';
import type { Path, Query } from '../shared/url';
import { toSecureUrl } from './auth/environments';
import { Connection } from './http/connection';
import { deviceHeaders } from './http/device_headers';
import { FailureReports } from './http/failure_reports';
import type { LogOptions } from './http/failure_reports';
import { failureIn, isForSession } from './http/response_checks';
import type { GetOptions, PostOptions, RequestOptions } from './http/request_options';
import { forOpenPage, valueOrReport } from './http/result';
import type { Result } from './http/result';
import { strings } from './string_service';
import { SessionExpiry } from './http/session_expiry';
import type { Exchange } from './http/session_expiry';
import { NonRetryableRequests } from './http/non_retryable_requests';

export interface NetworkErrorOptions extends LogOptions {
  /** If false, the failure is only logged, without an error dialog. */
  readonly emitErrorEvent?: boolean;
}

/** The data of the customer's session that requests need. */
interface Session {
  readonly authToken: string | undefined;
  readonly isLiveBuild: boolean;
  /** Increases whenever the session ends. Responses to requests of an earlier session are dropped. */
  readonly sessionNumber: number;
  /** Despite the method's name, the URL contains no token: `HttpService` sends the token in a header. */
  buildAuthenticatedUrl(path: Path, query?: Query): string;
}

const defaultTimeLimit = 30_000;
const retryDelay = 2_000;

const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

const sessionEnded = { status: 'sessionEnded' } as const;

/**
 * Sends requests to the back end. Handles lost connections, timeouts, expired sessions, and responses that arrive after
 * a sign-out. If a request fails, `get`, `post`, `put`, `patch` and `delete` report that and return `undefined`.
 * `request` returns the failure instead.
 */
export class HttpService {
  private static shared: HttpService | undefined;
  readonly connection = new Connection();
  readonly nonRetryable = new NonRetryableRequests();
  readonly reports: FailureReports;
  private readonly sessionExpiry: SessionExpiry;
  private deviceHeaders: Readonly<Record<string, string>> = {};
  /**
   * The number of successful responses from the back end so far. An increase shows that the session was still valid.
   */
  acceptedResponses = 0;

  private constructor(
    private readonly session: Session,
    authenticationBloc: EventReceiver,
    private readonly client: HttpClient,
  ) {
    this.reports = new FailureReports(authenticationBloc, session, this.nonRetryable);
    this.sessionExpiry = new SessionExpiry(authenticationBloc, session, this.nonRetryable);
    void deviceHeaders().then((headers) => (this.deviceHeaders = headers));
  }

  static create(
    session: Session,
    authenticationBloc: EventReceiver,
    client: HttpClient = platformHttpClient,
  ): HttpService {
    return (this.shared = new HttpService(session, authenticationBloc, client));
  }

  static instance(): HttpService {
    if (!this.shared) throw new Error('HttpService has not been created yet');
    return this.shared;
  }

  buildUrl(path: Path, query?: Query): string {
    return this.session.buildAuthenticatedUrl(path, query);
  }

  async get(url: string, caller: Caller, options: GetOptions = {}) {
    const result = await this.request('GET', url, caller, options);
    return valueOrReport(forOpenPage(result, caller), options);
  }

  async post(url: string, caller: Caller, options: PostOptions = {}) {
    return valueOrReport(await this.request('POST', url, caller, options), options);
  }

  async put(url: string, caller: Caller, options: PostOptions = {}) {
    return valueOrReport(await this.request('PUT', url, caller, options), options);
  }

  async patch(url: string, caller: Caller, options: PostOptions = {}) {
    return valueOrReport(await this.request('PATCH', url, caller, options), options);
  }

  async delete(url: string, caller: Caller, options: PostOptions = {}) {
    return valueOrReport(await this.request('DELETE', url, caller, options), options);
  }

  /** Sends a request. Returns a failure instead of reporting it. */
  async request(
    method: HttpRequest['method'],
    url: string,
    caller: Caller,
    options: RequestOptions = {},
  ): Promise<Result<HttpResponse>> {
    if (isFromPreviousCustomer(caller.event)) return sessionEnded;
    if (this.sessionExpiry.mustNotSend(caller, options)) {
      // The customer has cancelled the password prompt. Return the same status as after "Cancel", so that a change
      // counts as `givenUp`.
      return { status: 'sessionExpired', report: () => {} };
    }
    if (hasPathTraversal(url)) {
      const error = new Error('This address does not exist.');
      const report = this.reports.logNoResponse(url, error, caller, options);
      return { status: 'refused', report };
    }
    const { authToken: token, sessionNumber } = this.session;
    const hasSessionEnded = () => sessionNumber !== this.session.sessionNumber;
    this.nonRetryable.begin(caller, options);
    let response: HttpResponse;
    try {
      response = await this.sessionExpiry.trackInFlight(
        this.send(method, url, token, options),
        options,
      );
    } catch (error) {
      this.connection.markDisconnected();
      if (hasSessionEnded()) return sessionEnded;
      const report = this.reports.logNoResponse(url, error, caller, options);
      return { status: 'lost', report };
    }
    this.connection.markConnected();
    if (hasSessionEnded()) return sessionEnded;
    const exchange = { response, caller, token, options };
    if (await this.sessionExpiry.promptToResend(exchange)) {
      this.nonRetryable.withdraw(caller, options);
      return this.request(method, url, caller, options);
    }
    return hasSessionEnded() ? sessionEnded : this.resultOf(exchange);
  }

  private resultOf(exchange: Exchange): Result<HttpResponse> {
    const { response, caller, options } = exchange;
    const failure = failureIn(response, options);
    if (!failure) {
      if (isForSession(options)) this.acceptedResponses += 1;
      return { status: 'ok', value: response };
    }
    const { code, status } = failure;
    if (status !== 'lost') this.nonRetryable.withdraw(caller, options);
    const report =
      status === 'sessionExpired'
        ? this.sessionExpiry.handleExpiredSession(exchange)
        : this.reports.logFailureCode(code, response, caller, options);
    return { status, report };
  }

  /**
   * Logs a failure that the caller has found, and shows it to the customer. Despite the method's name, this can be any
   * failure, such as that of the camera.
   */
  handleNetworkError(
    error: Error | string | undefined,
    response: HttpResponse | undefined,
    caller: Caller,
    { emitErrorEvent = true, ...options }: NetworkErrorOptions = {},
  ): void {
    const report = this.reports.logFailure(error, response, caller, options);
    if (emitErrorEvent) report();
  }

  /** True if the back end has refused the current token. */
  get hasSessionExpired(): boolean {
    return this.sessionExpiry.isExpired;
  }

  /**
   * Prompts for the password after the back end has refused `token`, unless the customer has already signed in again.
   * Returns true if the request can be resent. Call this only for requests that open no prompt themselves: those with
   * the options `silent`, and those sent without `HttpService`, such as uploads.
   */
  async renewSession(
    caller: Pick<Caller, 'event'>,
    token = this.session.authToken,
  ): Promise<boolean> {
    return !isFromPreviousCustomer(caller.event) && this.sessionExpiry.renewSession(caller, token);
  }

  /**
   * Call this after the slow part of a change, such as an upload. If the customer has cancelled a password prompt during
   * that time, the prompt was for another request. So if the session is valid, the change can still be sent. Don't call
   * this for changes that cost money.
   */
  resumeSlowChange({ event }: Caller): void {
    if (!this.hasSessionExpired && !isFromPreviousCustomer(event)) recordOrigin(event);
  }

  /** Shows this text as an error, without "Retry". */
  showError(text: string, caller: Caller): void {
    this.handleNetworkError(text, undefined, caller, { allowRetry: false, serverMessage: true });
  }

  /**
   * Shows an error: the back end could not be reached. If the request was a change, first check whether it was applied.
   */
  reportNoResponse(caller: Caller): void {
    this.reports.reportNoResponse(caller);
  }

  /**
   * Shows that a change may have been applied. Call this if the app couldn't check the change because the customer has
   * cancelled the password prompt.
   */
  reportUnknownResult(caller: Caller): void {
    this.showError(strings.session.unknownResult, caller);
  }

  /**
   * Counts an upload as a change in flight. If another request finds the session expired, the app prompts for the
   * password instead of opening the login page.
   */
  trackUpload<T>(upload: Promise<T>): Promise<T> {
    return this.sessionExpiry.trackInFlight(upload, { allowReauthCancel: 'resend' });
  }

  /** Reports a failed upload. Uploads are sent without `HttpService`. */
  handleFailedUpload(error: unknown, caller: Caller): void {
    this.reports.logNoResponse('upload', error, caller)();
  }

  convertToSecureUrl(text: string): string {
    return toSecureUrl(text);
  }

  private async send(
    method: HttpRequest['method'],
    url: string,
    token: string | undefined,
    options: RequestOptions,
  ): Promise<HttpResponse> {
    const { timeLimit = defaultTimeLimit } = options;
    const request: HttpRequest = {
      method,
      url,
      headers: this.appendHeaders(options, token),
      body: encodeBody(options),
    };
    const client = new MetricHttpClient(this.client, options.logRequestParams === false);
    const attempt = () => withTimeLimit(timeLimit, (signal) => client.send(request, signal));
    if (method !== 'GET') return attempt();

    // Resend a GET request once after a timeout, a 400 or a 401, which can be temporary. But if the request is a change,
    // open the password prompt right after a 401, before the customer does something else.
    const resentCodes = options.isChange ? [400] : [400, 401];
    const first = await attempt().catch((error: unknown) => {
      if (error instanceof TimeOutError && !options.noRetryOnTimeout) return undefined;
      throw error;
    });
    if (first && !resentCodes.includes(first.status)) return first;
    await pause(retryDelay);
    return attempt();
  }

  /** Returns a new object with the caller's headers, and those that the back end expects. */
  appendHeaders(
    options: Pick<PostOptions, 'headers' | 'body'> = {},
    token: string | undefined = this.session.authToken,
  ): Record<string, string> {
    const headers: Record<string, string> = { ...options.headers };
    if (!options.headers && options.body !== undefined) {
      headers['Content-Type'] = headers['Accept'] = 'application/json';
    }
    Object.assign(headers, this.deviceHeaders);
    // Without a token, the back end expects the text "null".
    headers['Authorization'] ??= `JWTBearer ${token ?? 'null'}`;
    return headers;
  }
}

function encodeBody({ body, headers }: RequestOptions): string | Uint8Array | undefined {
  if (body === undefined || typeof body === 'string' || body instanceof Uint8Array) return body;
  if (headers) throw new TypeError('With custom headers, the body must be a string or bytes');
  return JSON.stringify(body);
}
