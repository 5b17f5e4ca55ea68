import type { Customer } from '../../model/customer';
import { LoginResponse } from '../../model/login_response';
import type { HttpResponse } from '../../shared/http_client';
import { isInMaintenance } from '../http/envelope_code';
import { strings } from '../string_service';

const { facebookNotLinked, linkFacebookFirst, maintenance, unreachable } = strings.session;

/** Either who has signed in, or the text that says why nobody has. */
type LoginAnswer =
  | { readonly customer: Customer; readonly accessToken: string | undefined }
  | {
      readonly customer?: undefined;
      readonly text: { networkError?: string; serverMessage?: string };
      /** A refusal stands: sending the same password again would not change it. */
      readonly isFinal?: boolean;
    };

/**
 * An empty text stands for the standard sentence about the network, which says more to a customer than the technical
 * text of an unreadable reply.
 */
const unreadable = { text: { networkError: '' } };

/** What the back end says to a password, or to a token that is to be renewed. */
export function parseLoginResponse(reply: HttpResponse | undefined): LoginAnswer {
  if (!reply) return { text: { serverMessage: unreachable } };
  if (isInMaintenance(reply)) return { text: { serverMessage: maintenance } };
  if (reply.status !== 200) return unreadable;

  let response: LoginResponse;
  try {
    response = LoginResponse.fromJson(JSON.parse(reply.body));
  } catch {
    return unreadable;
  }
  const { metaData, responseData } = response;
  if (metaData && metaData.responseCode !== 200) {
    const message = metaData.responseMessage;
    if (!message) return unreadable;
    const serverMessage = message === facebookNotLinked ? message + linkFacebookFirst : message;
    return { text: { serverMessage }, isFinal: true };
  }
  const { customer, rememberMeToken, token } = responseData ?? {};
  if (!metaData || customer?.id === undefined) return unreadable;
  return { customer, accessToken: rememberMeToken ?? token };
}
