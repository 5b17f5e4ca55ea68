import { jsonModel, text } from '../../shared/json_model';

/** The video service's response to an uploaded film. */
export class PandastreamResponse extends jsonModel({ id: text, path: text }) {}
