import { InternalServerError, MetaData, ResponseData } from '../../model/response';
import { object, optional, record, text } from '../../shared/json_model';
import type { JsonObject } from '../../shared/json_model';

interface FailureText {
  readonly text: string;
  /** True if the dialog shows only this text. If false, a sentence about the network precedes the text. */
  readonly isCompleteText: boolean;
  readonly responseCode: number;
}

const readErrors = record(() => ResponseData);
const readStatus = record(() => MetaData);

/**
 * Returns the error text in a response: `responseData.errors`, or else `metaData.responseMessage`, or else the text of
 * a server error. Returns `fallback` if there is none.
 */
export function readFailureText(body: string | undefined, fallback: FailureText): FailureText {
  let found: string | undefined;
  try {
    const json = object(JSON.parse(body ?? ''));
    found = errorsIn(json);
    const status = statusIn(json);
    if (status) {
      const { formattedResponseMessage, responseCode = 0 } = status;
      return { text: found ?? formattedResponseMessage, isCompleteText: true, responseCode };
    }
    const serverError = InternalServerError.fromJson(json);
    if (serverError.error !== undefined) found = serverError.errorMessage;
  } catch {
    // Part or all of the body can't be parsed. Use the text from the parsed part, if there is one.
  }
  return found === undefined ? fallback : { ...fallback, text: found, isCompleteText: true };
}

function errorsIn(json: JsonObject): string | undefined {
  const errors = optional(readErrors, json.responseData);
  return errors?.errors?.[0]?.trim() ? errors.formattedError : undefined;
}

/** Returns the metadata if they contain an error message. Some responses have them inside of `response`. */
function statusIn(json: JsonObject): MetaData | undefined {
  const envelope = optional(object, json.response) ?? json;
  const status = optional(readStatus, envelope.metaData);
  const message = status ? text(status.responseMessage).trim() : '';
  return message === '' || message === 'OK' ? undefined : status;
}
