import { FindFriendsService } from '../services/find_friends_service';
import { HttpService } from '../services/http_service';
import { findFriendsTexts as texts } from '../strings/uk/friends_texts';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FindFriendsEventFetch, FindFriendsEventInvite } from './events/bloc_find_friends_event';
import type { FindFriendsEvent } from './events/bloc_find_friends_event';
import { readFriends } from './people/followed_friends';
import { RequestSequence } from './pieces/request_sequence';
import { FindFriendsState } from './states/bloc_find_friends_state';

/** Finds which of the customer's contacts have an account, and invites the others by email. */
export class FindFriendsBloc extends BlocEventStateBase<FindFriendsEvent, FindFriendsState> {
  private readonly searches = new RequestSequence();
  private isInviting = false;
  protected override readonly outlivesPage = (event: FindFriendsEvent) =>
    event instanceof FindFriendsEventInvite;

  protected async *eventHandler(event: FindFriendsEvent): AsyncGenerator<FindFriendsState> {
    if (event instanceof FindFriendsEventInvite) yield* this.invite(event);
    else yield* this.fetch(event);
  }

  protected override failureState(): FindFriendsState {
    return new FindFriendsState({ hasNetworkFailure: true });
  }

  private async *fetch(
    event: FindFriendsEventFetch,
    inviteSent = false,
  ): AsyncGenerator<FindFriendsState> {
    // Look up no contacts after the page was closed: each request sends email addresses of contacts to the back end.
    if (this.isDisposed) return;
    const search = this.searches.begin();
    const isWanted = () => search.isLatest() && !this.isDisposed;
    const service = FindFriendsService.instance();
    yield new FindFriendsState({ inviteSent });
    const hasPermission = await service.hasContactsPermission();
    if (!isWanted()) return;
    if (!hasPermission) {
      yield new FindFriendsState({ hasPermission });
      return;
    }
    const found = await readFriends(
      () => service.findFriends({ event, bloc: this }, isWanted),
      ({ buddies }) => buddies,
    );
    if (!isWanted()) return;
    yield found ? new FindFriendsState({ found }) : this.failureState();
  }

  private async *invite(event: FindFriendsEventInvite): AsyncGenerator<FindFriendsState> {
    // Ignore a double tap on "Invite". The first tap hides the list, but a quick second tap can arrive before that.
    if (this.isInviting) return;
    this.isInviting = true;
    const { currentState } = this;
    yield new FindFriendsState();
    const caller = { event, bloc: this };
    const outcome = await FindFriendsService.instance()
      .invite(event.email, caller)
      .finally(() => (this.isInviting = false));
    if (outcome === 'givenUp' && this.isDisposed) {
      // No page shows that the invite was not sent.
      const options = { serverMessage: true };
      HttpService.instance().handleNetworkError(texts.notSent, undefined, caller, options);
    }
    if (outcome === 'done') yield* this.fetch(new FindFriendsEventFetch(), true);
    else yield outcome === 'givenUp' && currentState ? currentState : this.failureState();
  }
}
