import type { Caller, EventReceiver } from '../../blocs/bloc_event_state_base';
import { AuthenticationEventNetworkError } from '../../blocs/events/bloc_auth_event';
import { crashReporter } from '../../platform/crash_reporter';
import { isFromPreviousCustomer } from '../../shared/event_origin';
import type { HttpResponse } from '../../shared/http_client';
import { HeapService } from '../heap_service';
import { strings } from '../string_service';
import { readFailureText } from './read_failure_text';
import { redactUrl, redactText } from './redaction';
import type { NonRetryableRequests } from './non_retryable_requests';
import type { CheckOptions } from './request_options';

export interface LogOptions {
  /** If false, the error dialog has no "Retry". */
  readonly allowRetry?: boolean;
  readonly logRequestParams?: boolean;
  /** Set to show the caller's error text even if the response contains another. */
  readonly overrideServerMessage?: boolean;
  /**
   * Set if the caller's error text is a complete message, from the back end or the app itself. By default, the dialog
   * shows a sentence about the network above it.
   */
  readonly serverMessage?: boolean;
  /** The stack trace to log. By default, that of the error. */
  readonly stackTrace?: string;
}

const { maintenance, unknownNetworkError, unreachable } = strings.session;

/**
 * Logs failed requests to analytics, and shows their errors to the customer. An error has a "Retry" only if the request
 * can safely be sent again.
 */
export class FailureReports {
  constructor(
    private readonly authenticationBloc: EventReceiver,
    private readonly session: { readonly isLiveBuild: boolean },
    private readonly nonRetryable: NonRetryableRequests,
  ) {}

  /**
   * Logs a failure, and returns a function that shows it to the customer. The dialog contains the text in the response.
   * It contains `error` if the response has no text, or if `overrideServerMessage` is set.
   */
  logFailure(
    error: Error | string | undefined,
    response: HttpResponse | undefined,
    caller: Caller,
    options: LogOptions = {},
  ): () => void {
    const callerFailure = {
      text: (error instanceof Error ? error.message : error) ?? unknownNetworkError,
      isCompleteText: options.serverMessage ?? false,
      responseCode: 0,
    };
    const failure = options.overrideServerMessage
      ? callerFailure
      : readFailureText(response?.body, callerFailure);
    const loggedText = redactText(failure.text);
    console.log(`Network error ${failure.responseCode}: ${loggedText}`);

    const stackTrace = options.stackTrace ?? (error instanceof Error ? error.stack : undefined);
    const { requestedUrl } = response ?? {};
    const requestUrl = requestedUrl && redactUrl(requestedUrl, options.logRequestParams);
    HeapService.instance().track('app_network_error', {
      properties: () => ({
        error: loggedText,
        stackTrace: stackTrace && redactText(stackTrace),
        responseCode: String(failure.responseCode),
        statusCode: String(response?.status ?? null),
        requestUrl: requestUrl ?? '',
      }),
    });
    if (!this.session.isLiveBuild) {
      if (requestUrl) console.log(`Request: ${requestUrl}`);
      console.log(`Stacktrace: ${redactText(stackTrace ?? new Error().stack ?? '')}`);
    }
    return () =>
      this.showDialog(
        caller,
        new AuthenticationEventNetworkError(
          failure.text,
          failure.isCompleteText,
          options.allowRetry === false ? {} : this.nonRetryable.callerForRetry(caller),
          failure.responseCode,
        ),
      );
  }

  /** Like `logFailure`, for a response whose HTTP status or `responseCode` counts as a failure. */
  logFailureCode(
    code: number,
    response: HttpResponse,
    caller: Caller,
    { fallbackMessage, logRequestParams, serverMessageCodes = [] }: CheckOptions,
  ): () => void {
    const text = code === 503 ? maintenance : fallbackMessage;
    const serverMessage =
      (code >= 900 && code <= 999) || code === 503 || serverMessageCodes.includes(code);
    const options = { serverMessage, logRequestParams };
    return this.logFailure(text, response, caller, options);
  }

  /** Like `logFailure`, for a request that got no response. */
  logNoResponse(
    url: string,
    exception: unknown,
    caller: Caller,
    { logRequestParams }: LogOptions = {},
  ): () => void {
    HeapService.instance().track('app_network_exception', {
      properties: () => ({
        error: unreachable,
        exception: String(exception),
        stack_trace: exception instanceof Error ? exception.stack : undefined,
        request_url: redactUrl(url, logRequestParams),
      }),
    });
    crashReporter.recordError(exception);
    return () => this.reportNoResponse(caller);
  }

  /**
   * Shows that the back end can't be reached. The text is always the same, so that all requests without a response
   * share one dialog.
   */
  reportNoResponse(caller: Caller): void {
    const request = this.nonRetryable.callerForRetry(caller);
    this.showDialog(caller, new AuthenticationEventNetworkError(unreachable, true, request));
  }

  /**
   * Shows an error, unless the customer has signed out since. The next customer must not see or retry the previous
   * one's requests.
   */
  private showDialog({ event }: Caller, failure: AuthenticationEventNetworkError): void {
    if (!isFromPreviousCustomer(event)) this.authenticationBloc.emitEvent(failure);
  }
}
