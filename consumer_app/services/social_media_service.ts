import type { Caller } from '../blocs/bloc_event_state_base';
import { SocialMediaResponse } from '../model/account/social_media_response';
import { path } from '../shared/url';
import { callBackEnd, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';

/** Links the customer's Facebook account to their own here, with which they can sign in then. */
export class SocialMediaService {
  private static readonly shared = new SocialMediaService();

  static instance(): SocialMediaService {
    return this.shared;
  }

  /** Whether one is linked. The view that asks says itself when nobody knows. */
  async isLinked(caller: Caller): Promise<boolean | undefined> {
    const status = await callBackEnd(caller, 'get', path`buddy/connect/status`, {
      ...silent,
      read: (data) => SocialMediaResponse.fromJson(data),
    });
    return status && (status.facebookConnected ?? false);
  }

  link(accessToken: string, expiryTime: number, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`buddy/connect/facebook`, {
      needsConfirmation: false,
      query: { accessToken, expiryTime: String(Math.floor(expiryTime / 1000)) },
      // The token alone opens a session.
      logRequestParams: false,
      isApplied: () => this.isLinked(caller),
    });
  }

  /** Whoever asks says that it failed. */
  unlink(caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`buddy/disconnect/facebook`, {
      needsConfirmation: false,
      isApplied: async () => {
        const isLinked = await this.isLinked(caller);
        return isLinked === undefined ? undefined : !isLinked;
      },
      ...silent,
    });
  }
}
