import type { Caller, EventReceiver } from '../../blocs/bloc_event_state_base';
import { AuthenticationEventNetworkError } from '../../blocs/events/bloc_auth_event';
import { crashReporter } from '../../platform/crash_reporter';
import { isFromPreviousCustomer } from '../../shared/customer_guard';
import type { HttpResponse } from '../../shared/http_client';
import { HeapService } from '../heap_service';
import { strings } from '../string_service';
import { readFailureText } from './failure_text';
import { redactUrl, redactText } from './redaction';
import type { CheckOptions } from './response_checks';
import type { NonRetryableRequests } from './single_requests';

export interface NetworkErrorOptions {
  readonly allowRetry?: boolean;
  readonly emitErrorEvent?: boolean | ((tell: () => void) => boolean);
  readonly logRequestParams?: boolean;
  /** Keeps the caller's text whatever the reply says. */
  readonly overrideServerMessage?: boolean;
  readonly serverMessage?: boolean;
  readonly stackTrace?: string;
}

const { unknownNetworkError, unreachable } = strings.session;

/** Tells analytics of a failed request, and the customer, with a way to try again where that is safe. */
export class FailureReports {
  constructor(
    private readonly authenticationBloc: EventReceiver,
    private readonly session: { readonly isLiveBuild: boolean },
    private readonly nonRetryableRequests: NonRetryableRequests,
  ) {}

  handleNetworkError(
    error: string | undefined,
    reply: HttpResponse | undefined,
    caller: Caller,
    address: string | undefined,
    options: NetworkErrorOptions = {},
  ): void {
    const own = {
      text: error ?? unknownNetworkError,
      isServerMessage: options.serverMessage ?? false,
      responseCode: 0,
    };
    const failure = options.overrideServerMessage ? own : readFailureText(reply?.body, own);
    const shownText = redactText(failure.text);
    console.log(`Network error ${failure.responseCode}: ${shownText}`);

    const failedAddress = address ?? reply?.requestAddress;
    const requestUrl = failedAddress && redactUrl(failedAddress, options.logRequestParams);
    HeapService.instance().track('app_network_error', {
      properties: () => ({
        error: shownText,
        stackTrace: options.stackTrace && redactText(options.stackTrace),
        responseCode: String(failure.responseCode),
        statusCode: String(reply?.status ?? null),
        requestUrl: requestUrl ?? '',
      }),
    });
    if (!this.session.isLiveBuild) {
      if (requestUrl) console.log(`Request: ${requestUrl}`);
      console.log(`Stacktrace: ${redactText(options.stackTrace ?? new Error().stack ?? '')}`);
    }
    const tell = () =>
      this.tell(
        caller,
        new AuthenticationEventNetworkError(
          failure.text,
          failure.isServerMessage,
          options.allowRetry === false ? {} : this.nonRetryableRequests.repeatable(caller),
          failure.responseCode,
        ),
      );
    const { emitErrorEvent: isTold = true } = options;
    if (typeof isTold === 'function' ? isTold(tell) : isTold) tell();
  }

  /**
   * For requests that ended without a reply. All have one text: an outage fails each page's requests in ways
   * of their own, and would otherwise open a dialog for each.
   */
  emitNetworkError(
    address: string,
    exception: unknown,
    caller: Caller,
    options: Pick<CheckOptions, 'logRequestParams' | 'onFailure'> = {},
  ): void {
    HeapService.instance().track('app_network_exception', {
      properties: () => ({
        error: unreachable,
        exception: String(exception),
        stack_trace: exception instanceof Error ? exception.stack : undefined,
        request_url: redactUrl(address, options.logRequestParams),
      }),
    });
    crashReporter.recordError(exception);
    if (options.onFailure?.('lost') === false) return;
    this.reportNoResponse(caller);
  }

  reportNoResponse(caller: Caller): void {
    const request = this.nonRetryableRequests.repeatable(caller);
    this.tell(caller, new AuthenticationEventNetworkError(unreachable, true, request));
  }

  /** The next customer hears nothing of what the former one has asked for, and so cannot try it again. */
  private tell({ event }: Caller, failure: AuthenticationEventNetworkError): void {
    if (!isFromPreviousCustomer(event)) this.authenticationBloc.emitEvent(failure);
  }
}
