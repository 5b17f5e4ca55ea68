import { flag, int, jsonModel, text } from '../../shared/json_model';

/** What the driver shall do: leave the order in a safe place, or ask for a signature. */
export class Instruction extends jsonModel({ id: int, value: text, signatureOnly: flag }) {}
