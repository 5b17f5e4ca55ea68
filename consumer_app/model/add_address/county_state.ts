import { jsonModel, text } from '../../shared/json_model';

/** A county or state: addresses hold its code, customers read its name. */
export class CountyState extends jsonModel({ stateCode: text, stateName: text }) {}
