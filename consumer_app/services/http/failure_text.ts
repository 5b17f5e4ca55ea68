import { InternalServerError, MetaData, ResponseData } from '../../model/response';
import { object, optional, record, text } from '../../shared/json_model';

interface FailureText {
  readonly text: string;
  /** True if the dialog shows only this text. If false, a sentence about the network precedes the text. */
  readonly isCompleteText: boolean;
  readonly responseCode: number;
}

const readErrors = record(() => ResponseData);
const readStatus = record(() => MetaData);

/** Returns the error text in the response, or `fallback` if there is none. */
export function readFailureText(body: string | undefined, fallback: FailureText): FailureText {
  let found = fallback;
  try {
    const json = object(JSON.parse(body ?? ''));

    const errors = optional(readErrors, json.responseData);
    const hasErrors = Boolean(errors?.errors?.[0]?.trim());
    if (errors && hasErrors) {
      found = { ...found, text: errors.formattedError, isCompleteText: true };
    }

    const envelope = optional(object, json.response) ?? json;
    const status = optional(readStatus, envelope.metaData);
    const message = status ? text(status.responseMessage).trim() : '';
    if (status && message !== '' && message !== 'OK') {
      const responseCode = status.responseCode ?? 0;
      return hasErrors
        ? { ...found, responseCode }
        : { text: status.formattedResponseMessage, isCompleteText: true, responseCode };
    }

    const serverError = InternalServerError.fromJson(json);
    if (serverError.error === undefined) return found;
    return { ...found, text: serverError.errorMessage, isCompleteText: true };
  } catch {
    // Part or all of the body can't be parsed. `found` is the text from the parsed part, or `fallback`.
    return found;
  }
}
