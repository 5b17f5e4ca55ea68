import { jsonModel, text } from '../../shared/json_model';

/** A county or state. Addresses contain its code, and customers see its name. */
export class CountyState extends jsonModel({ stateCode: text, stateName: text }) {}
