import type { Customer } from '../../model/customer';
import { LoginResponse } from '../../model/login_response';
import type { HttpResponse } from '../../shared/http_client';
import { isInMaintenance } from '../http/envelope_code';
import { strings } from '../string_service';

const { facebookNotLinked, linkFacebookFirst, maintenance, unreachable } = strings.session;

/** The result of a sign-in: either the customer, or the error text to show. */
type LoginResult =
  | { readonly customer: Customer; readonly accessToken: string | undefined }
  | {
      readonly customer?: undefined;
      readonly text: { networkError?: string; serverMessage?: string };
      /** True if the back end has refused the sign-in with a message, so that "Retry" would be useless. */
      readonly isFinal?: boolean;
    };

/**
 * The result for an unexpected response. Its text is empty, so the error dialog shows only the general message about
 * the network.
 */
const unexpectedResponse = { text: { networkError: '' } };

/** Parses the response to a sign-in, or to a request for a new token. */
export function parseLoginResponse(httpResponse: HttpResponse | undefined): LoginResult {
  if (!httpResponse) return { text: { serverMessage: unreachable } };
  if (isInMaintenance(httpResponse)) return { text: { serverMessage: maintenance } };
  if (httpResponse.status !== 200) return unexpectedResponse;

  let response: LoginResponse;
  try {
    response = LoginResponse.fromJson(JSON.parse(httpResponse.body));
  } catch {
    return unexpectedResponse;
  }
  const { metaData, responseData } = response;
  if (metaData && metaData.responseCode !== 200) {
    const message = metaData.responseMessage;
    if (!message) return unexpectedResponse;
    const serverMessage = message === facebookNotLinked ? message + linkFacebookFirst : message;
    return { text: { serverMessage }, isFinal: true };
  }
  const { customer, rememberMeToken, token } = responseData ?? {};
  if (!metaData || customer?.id === undefined) return unexpectedResponse;
  return { customer, accessToken: rememberMeToken ?? token };
}
