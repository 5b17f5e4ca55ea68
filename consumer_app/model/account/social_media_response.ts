import { flag, jsonModel } from '../../shared/json_model';

/** The social networks that the customer has linked to their account. */
export class SocialMediaResponse extends jsonModel({ facebookConnected: flag }) {}
