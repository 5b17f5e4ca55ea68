import { AuthService } from '../services/auth_service';
import { SocialMediaService } from '../services/social_media_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import {
  SocialMediaEventCheckStatuses,
  SocialMediaEventDisconnectAccount,
  SocialMediaEventLinkAccount,
} from './events/bloc_social_media_event';
import type { SocialMediaEvent } from './events/bloc_social_media_event';
import { SocialMediaState } from './states/bloc_social_media_state';

/** Links and unlinks the customer's Facebook account. */
export class SocialMediaBloc extends BlocEventStateBase<SocialMediaEvent, SocialMediaState> {
  protected override readonly outlivesPage = (event: SocialMediaEvent) =>
    !(event instanceof SocialMediaEventCheckStatuses);

  protected async *eventHandler(event: SocialMediaEvent): AsyncGenerator<SocialMediaState> {
    yield new SocialMediaState({ isFetching: true });
    const caller = { event, bloc: this };
    if (event instanceof SocialMediaEventCheckStatuses) yield await this.check(caller);
    else if (event instanceof SocialMediaEventLinkAccount) yield await this.link(caller);
    else if (event instanceof SocialMediaEventDisconnectAccount) yield await this.unlink(caller);
    else event satisfies never;
  }

  protected override failureState(): SocialMediaState {
    return new SocialMediaState({ hasNetworkFailure: true });
  }

  private async check(caller: Caller): Promise<SocialMediaState> {
    const facebookAuthenticated = await SocialMediaService.instance().isLinked(caller);
    return new SocialMediaState({
      facebookAuthenticated,
      hasNetworkFailure: facebookAuthenticated === undefined,
    });
  }

  private async link(caller: Caller): Promise<SocialMediaState> {
    const { expiryTime = 0, status, token } = await AuthService.instance().facebookAuthenticate();
    if (status !== 'success' || token === undefined) {
      return new SocialMediaState({ socialMediaConnectionFailed: true });
    }
    const outcome = await SocialMediaService.instance().link(token, expiryTime, caller);
    // Report no failure after `refused` or `givenUp`: the customer already knows why the account wasn't linked.
    return new SocialMediaState({
      facebookAuthenticated: outcome === 'done',
      socialMediaConnectionSucceeded: outcome === 'done',
      hasNetworkFailure: outcome === 'lost',
    });
  }

  private async unlink(caller: Caller): Promise<SocialMediaState> {
    const outcome = await SocialMediaService.instance().unlink(caller);
    const isDone = outcome === 'done';
    return new SocialMediaState({
      facebookAuthenticated: !isDone,
      socialMediaDisconnectionSucceeded: isDone,
      socialMediaDisconnectionFailed: outcome === 'refused' || outcome === 'lost',
    });
  }
}
