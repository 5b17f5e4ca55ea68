import { flag, jsonModel } from '../../shared/json_model';

/** Which accounts of other networks the customer has linked to their own. */
export class SocialMediaResponse extends jsonModel({ facebookConnected: flag }) {}
