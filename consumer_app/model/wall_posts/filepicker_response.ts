import { jsonModel, text } from '../../shared/json_model';

/** The file store's response to an uploaded photo. */
export class FilepickerResponse extends jsonModel({ url: text, key: text }) {}
