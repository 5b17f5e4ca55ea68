import { int, jsonModel, text } from '../../shared/json_model';

export class Country extends jsonModel({ id: int, name: text }) {}
