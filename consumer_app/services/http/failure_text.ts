import { InternalServerError, MetaData, ResponseData } from '../../model/response';
import { object, optional, record, text } from '../../shared/json_model';

interface FailureText {
  readonly text: string;
  /** Whether the server wrote the text for the customer. */
  readonly isServerMessage: boolean;
  readonly responseCode: number;
}

const readErrors = record(() => ResponseData);
const readStatus = record(() => MetaData);

/** The best text for the customer that a failed reply holds, else the caller's own. */
export function readFailureText(body: string | undefined, fallback: FailureText): FailureText {
  let found = fallback;
  try {
    const json = object(JSON.parse(body ?? ''));

    const errors = optional(readErrors, json.responseData);
    const hasErrors = Boolean(errors?.errors?.[0]?.trim());
    if (errors && hasErrors) {
      found = { ...found, text: errors.formattedError, isServerMessage: true };
    }

    const envelope = optional(object, json.response) ?? json;
    const status = optional(readStatus, envelope.metaData);
    const message = status ? text(status.responseMessage).trim() : '';
    if (status && message !== '' && message !== 'OK') {
      const responseCode = status.responseCode ?? 0;
      return hasErrors
        ? { ...found, responseCode }
        : { text: status.formattedResponseMessage, isServerMessage: true, responseCode };
    }

    const serverError = InternalServerError.fromJson(json);
    if (serverError.error === undefined) return found;
    return { ...found, text: serverError.errorMessage, isServerMessage: true };
  } catch {
    // Not JSON, or of another shape: what was found so far is the best there is.
    return found;
  }
}
