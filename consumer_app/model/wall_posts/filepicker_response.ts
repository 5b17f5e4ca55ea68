import { jsonModel, text } from '../../shared/json_model';

/** What the file store says to a picture. */
export class FilepickerResponse extends jsonModel({ url: text, key: text }) {}
