import { flag, int, jsonModel, text } from '../../shared/json_model';

/** An instruction for the driver, such as to leave the order in a safe place or to request a signature. */
export class Instruction extends jsonModel({ id: int, value: text, signatureOnly: flag }) {}
