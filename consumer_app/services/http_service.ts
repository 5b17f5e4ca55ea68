import type { Caller, EventReceiver } from '../blocs/bloc_event_state_base';
import { MetricHttpClient } from './http/metric_http_client';
import { isFromPreviousCustomer } from '../shared/customer_guard';
import { TimeOutError, platformHttpClient, withTimeLimit } from '../shared/http_client';
import type { HttpClient, HttpResponse, HttpRequest } from '../shared/http_client';
import { hasPathTraversal } from '../shared/url';
import type { Path, Query } from '../shared/url';
import { toSecureUrl } from './auth/environments';
import type { AuthService } from './auth_service';
import { Connection } from './http/connection';
import { deviceHeaders } from './http/device_headers';
import { FailureReports } from './http/failure_reports';
import type { NetworkErrorOptions } from './http/failure_reports';
import { ResponseChecks, isForSession } from './http/response_checks';
import type { CheckOptions } from './http/response_checks';
import { strings } from './string_service';
import { SessionEnd } from './http/session_end';
import { NonRetryableRequests } from './http/single_requests';

export interface GetOptions extends Pick<
  CheckOptions,
  'allowReauthCancel' | 'allowedStatusCodes' | 'onFailure'
> {
  readonly expectingJsonResponse?: boolean;
  /** In milliseconds, for each of the two tries. */
  readonly timeLimit?: number;
  /** There is no second try after one that ran out of time. */
  readonly noRetryOnTimeout?: boolean;
}

export interface PostOptions extends CheckOptions {
  /** An object goes out as JSON; a text or bytes need headers of the caller's own. */
  readonly body?: object | string | Uint8Array;
  readonly timeLimit?: number;
}

type Session = Pick<
  AuthService,
  'authToken' | 'buildAuthenticatedUrl' | 'isLiveBuild' | 'sessionNumber'
>;

type Options = PostOptions & GetOptions;

const usualTimeLimit = 30_000;
const retryDelay = 2_000;

const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/**
 * The one client for the back end. Callers get a reply that passed every check, or nothing: then the
 * customer has already been told, with a way to try again, or has signed out.
 */
export class HttpService {
  private static shared: HttpService | undefined;
  readonly connection = new Connection();
  private readonly reports: FailureReports;
  private readonly checks: ResponseChecks;
  private readonly sessionEnd: SessionEnd;
  private deviceHeaders: Readonly<Record<string, string>> = {};
  /** Each of them shows that the session was still good. */
  acceptedReplies = 0;

  private constructor(
    private readonly session: Session,
    authenticationBloc: EventReceiver,
    private readonly client: HttpClient,
  ) {
    const nonRetryableRequests = new NonRetryableRequests();
    this.reports = new FailureReports(authenticationBloc, session, nonRetryableRequests);
    this.sessionEnd = new SessionEnd(authenticationBloc, session, nonRetryableRequests);
    this.checks = new ResponseChecks(this.reports, this.sessionEnd, nonRetryableRequests);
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

  get(address: string, caller: Caller, options: GetOptions = {}) {
    const { onFailure } = options;
    return this.call('GET', address, caller, {
      timeLimit: usualTimeLimit,
      ...options,
      // Who has left the page meanwhile waits for nothing that it would have shown.
      onFailure: (failure, tell) =>
        (onFailure?.(failure, tell) ?? true) && caller.bloc.awaits?.(caller.event) !== false,
    });
  }

  post(address: string, caller: Caller, options: PostOptions = {}) {
    return this.call('POST', address, caller, { timeLimit: usualTimeLimit, ...options });
  }

  put(address: string, caller: Caller, options: PostOptions = {}) {
    return this.call('PUT', address, caller, { timeLimit: usualTimeLimit, ...options });
  }

  patch(address: string, caller: Caller, options: PostOptions = {}) {
    return this.call('PATCH', address, caller, { timeLimit: usualTimeLimit, ...options });
  }

  delete(address: string, caller: Caller, options: PostOptions = {}) {
    return this.call('DELETE', address, caller, { timeLimit: usualTimeLimit, ...options });
  }

  /** For services that cannot read a reply which passed the checks. */
  handleNetworkError(
    error: Error | string | undefined,
    reply: HttpResponse | undefined,
    caller: Caller,
    address?: string,
    options: NetworkErrorOptions = {},
  ): void {
    const exception = error instanceof Error ? error : undefined;
    const text = error instanceof Error ? error.message : error;
    this.reports.handleNetworkError(text, reply, caller, address, {
      stackTrace: exception?.stack,
      ...options,
    });
  }

  /** Whether a quiet request has found out that the session has ended. */
  get hasSessionEnded(): boolean {
    return this.sessionEnd.isKnown;
  }

  /**
   * For what has met the end of the session without this client, or quietly: whether the customer gives their password, so
   * that it can go out again. They can have signed in since, which the token tells.
   */
  async renewSession(
    caller: Pick<Caller, 'event'>,
    token = this.session.authToken,
  ): Promise<boolean> {
    return !isFromPreviousCustomer(caller.event) && this.sessionEnd.isRenewed(caller, token);
  }

  /** For a failure that only the caller can put into words, and that would be the same again. */
  tellCustomer(text: string, caller: Caller): void {
    const options = { allowRetry: false, serverMessage: true };
    this.handleNetworkError(text, undefined, caller, undefined, options);
  }

  /** For a change without a response, if the customer cancels the password prompt that has to precede the check. */
  tellOfUnknownResult(caller: Caller): void {
    this.tellCustomer(strings.session.unknownResult, caller);
  }

  /** For a change without an answer that turned out not to be made, or of which a look could tell nothing. */
  reportNoResponse(caller: Caller): void {
    this.reports.reportNoResponse(caller);
  }

  /** For a request that got no answer since it never left the device: it may be sent again. */
  noteUnsent(caller: Caller, options: PostOptions): void {
    this.checks.withdraw(caller, options);
  }

  /** For uploads, which go out by other ways: their failures read like those of any request. */
  handleFailedUpload(error: unknown, caller: Caller): void {
    this.reports.emitNetworkError('upload', error, caller);
  }

  convertToSecureUrl(text: string): string {
    return toSecureUrl(text);
  }

  private async call(
    method: HttpRequest['method'],
    address: string,
    caller: Caller,
    options: Options,
  ): Promise<HttpResponse | undefined> {
    // Several requests can wait for each other, or look again for what became of one.
    if (isFromPreviousCustomer(caller.event)) return undefined;
    if (this.sessionEnd.isCancelled(caller, options)) {
      options.onFailure?.('sessionExpired');
      return undefined;
    }
    const { authToken: token, sessionNumber } = this.session;
    // Whoever asked has gone with the session, and the next customer shall hear nothing of it.
    const isForgotten = () => sessionNumber !== this.session.sessionNumber;
    this.checks.begin(caller, options);
    let reply: HttpResponse;
    try {
      reply = await this.sessionEnd.follow(this.send(method, address, token, options), options);
    } catch (error) {
      this.connection.noteLoss();
      if (!isForgotten()) this.reports.emitNetworkError(address, error, caller, options);
      return undefined;
    }
    this.connection.noteReply();
    if (isForgotten()) return undefined;
    if (await this.sessionEnd.isRenewedFor(reply, caller, token, options)) {
      this.checks.withdraw(caller, options);
      return this.call(method, address, caller, options);
    }
    if (isForgotten() || !this.checks.isGood(reply, caller, token, options)) return undefined;
    if (isForSession(options)) this.acceptedReplies += 1;
    return reply;
  }

  private async send(
    method: HttpRequest['method'],
    address: string,
    token: string | undefined,
    options: Options,
  ): Promise<HttpResponse> {
    if (hasPathTraversal(address)) throw new Error('This address does not exist.');
    const { timeLimit } = options;
    const request: HttpRequest = {
      method,
      address,
      headers: this.appendHeaders(options, token),
      body: encodeBody(options),
    };
    const client = new MetricHttpClient(this.client, options.logRequestParams === false);
    const attempt = () => withTimeLimit(timeLimit, (signal) => client.send(request, signal));
    if (method !== 'GET') return attempt();

    const first = await attempt().catch((error: unknown) => {
      if (error instanceof TimeOutError && !options.noRetryOnTimeout) return undefined;
      throw error;
    });
    // Whoever waits for the password is asked at once, before they go on to something else.
    const isToBeAsked = first?.status === 401 && options.allowReauthCancel === 'inPlace';
    if (first && (isToBeAsked || (first.status !== 400 && first.status !== 401))) return first;
    await pause(retryDelay);
    return attempt();
  }

  /** The headers that the back end expects with every request. */
  appendHeaders(
    options: Pick<PostOptions, 'headers' | 'body'> = {},
    token: string | undefined = this.session.authToken,
  ): Record<string, string> {
    const headers: Record<string, string> = { ...options.headers };
    if (!options.headers && options.body !== undefined) {
      headers['Content-Type'] = headers['Accept'] = 'application/json';
    }
    Object.assign(headers, this.deviceHeaders);
    headers['Authorization'] ??= `JWTBearer ${token ?? null}`;
    return headers;
  }
}

function encodeBody({ body, headers }: Options): string | Uint8Array | undefined {
  if (body === undefined || typeof body === 'string' || body instanceof Uint8Array) return body;
  if (headers) throw new TypeError('Only texts and bytes go out with headers of their own');
  return JSON.stringify(body);
}
