import { flag, jsonModel } from '../../shared/json_model';

/** Whether the customer has linked their Facebook account. */
export class SocialMediaResponse extends jsonModel({ facebookConnected: flag }) {}
