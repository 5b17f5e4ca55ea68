import { FormatService } from '../services/format_service';
import { localIsoText } from '../shared/date_text';
import { date, int, jsonModel, record, sparseList, text } from '../shared/json_model';

export class MetaData extends jsonModel({ responseCode: int, responseMessage: text }) {
  get formattedResponseMessage(): string {
    return FormatService.instance().formatHtml(this.responseMessage);
  }
}

/** The data in a failed response: errors, instead of the requested record. */
export class ResponseData extends jsonModel({ errors: sparseList(text) }) {
  get formattedError(): string {
    return (this.errors ?? [])
      .map((error) => FormatService.instance().formatHtml(error))
      .join('\n');
  }
}

/** The envelope of the back end's responses. Server errors can have the format of `InternalServerError` instead. */
export class Response extends jsonModel({
  metaData: record(() => MetaData),
  responseData: record(() => ResponseData),
}) {}

export class InternalServerError extends jsonModel({
  error: text,
  exception: text,
  message: text,
  path: text,
  status: int,
  timestamp: date,
}) {
  get errorMessage(): string {
    const { error, exception, message, path, status, timestamp } = this;
    const formattedTimestamp = timestamp && localIsoText(timestamp, ' ');
    return [error, exception, message, path, status, formattedTimestamp]
      .map((part) => part ?? 'null')
      .join('\n');
  }
}
