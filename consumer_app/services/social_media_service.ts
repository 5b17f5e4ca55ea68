import type { Caller } from '../blocs/bloc_event_state_base';
import { SocialMediaResponse } from '../model/account/social_media_response';
import { path } from '../shared/url';
import { callBackEnd, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';

/** Links the customer's account at the shop to Facebook, so that they can sign in with Facebook. */
export class SocialMediaService {
  private static readonly shared = new SocialMediaService();

  static instance(): SocialMediaService {
    return this.shared;
  }

  /** Returns `undefined` if the request fails, without an error dialog: the view shows its own message. */
  async isLinked(caller: Caller): Promise<boolean | undefined> {
    const status = await callBackEnd(caller, 'get', path`buddy/connect/status`, {
      ...silent,
      read: (data) => SocialMediaResponse.fromJson(data),
    });
    return status && (status.facebookConnected ?? false);
  }

  link(accessToken: string, expiryTime: number, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`buddy/connect/facebook`, {
      requiresResponseCode: false,
      query: { accessToken, expiryTime: String(Math.floor(expiryTime / 1000)) },
      // Keep the token out of the logs: anybody could sign in with it.
      logRequestParams: false,
      isApplied: () => this.isLinked(caller),
    });
  }

  /** Unlinks the Facebook account. Shows no error: the caller has to show one. */
  unlink(caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`buddy/disconnect/facebook`, {
      requiresResponseCode: false,
      isApplied: async () => {
        const isLinked = await this.isLinked(caller);
        return isLinked === undefined ? undefined : !isLinked;
      },
      ...silent,
    });
  }
}
