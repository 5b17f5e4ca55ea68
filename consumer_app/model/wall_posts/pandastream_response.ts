import { jsonModel, text } from '../../shared/json_model';

/** What the video service says to a film. */
export class PandastreamResponse extends jsonModel({ id: text, path: text }) {}
