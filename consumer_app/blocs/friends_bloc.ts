import type { Buddy } from '../model/buddy';
import { follow, unfollowFromList } from '../services/follow_requests';
import { FriendsService } from '../services/friends_service';
import { silent } from '../services/http/back_end_call';
import type { ChangeOutcome } from '../services/http/changes';
import { reportIf } from '../services/http/result';
import { createCustomerGuard } from '../shared/create_customer_guard';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import {
  FriendsEventFetch,
  FriendsEventFollow,
  FriendsEventReturn,
} from './events/bloc_friends_event';
import type { FriendsEvent, FriendsEventFetchType } from './events/bloc_friends_event';
import {
  followTogglesFor,
  followRevision,
  readFriends,
  waitForFollowRequests,
} from './people/followed_friends';
import { fetchAtLeast } from './pieces/fetch_at_least';
import { PagedList } from './pieces/paged_list';

/**
 * Loads the selected list of friends, such as the customer's followers. Also follows and unfollows people, even for
 * pages that load no such list.
 */
export class FriendsBloc extends BlocEventStateBase<FriendsEvent, FieldsChanged> {
  protected override readonly outlivesPage = (event: FriendsEvent) =>
    event instanceof FriendsEventFollow;
  readonly friends = new PagedList<Buddy>(0, ({ urlString }) => urlString);
  type: FriendsEventFetchType | undefined;
  /**
   * The result of `followRevision` when the list was requested. If that number has grown since then, the list is
   * outdated.
   */
  private knownRevision = 0;
  private readonly isSameCustomer = createCustomerGuard();

  protected async *eventHandler(event: FriendsEvent): AsyncGenerator<FieldsChanged> {
    // Ignore "Retry" after another customer has signed in: it would send the event in their session.
    if (!this.isSameCustomer()) return;
    if (event instanceof FriendsEventFollow) {
      yield* this.follow(event);
      return;
    }
    if (event instanceof FriendsEventReturn) {
      yield* this.reloadIfStale(event);
      // If a follow or unfollow request is still in flight, this reload may be too early to include the change. Wait
      // for the request, then reload again.
      await waitForFollowRequests();
      yield* this.reloadIfStale(event);
      return;
    }
    if (event instanceof FriendsEventFetch) {
      const { hasFailed, items } = this.friends;
      if (event.type === this.type && items && !hasFailed) return;
      if (event.type !== this.type) this.startOver(false);
      this.type = event.type;
    }
    yield* this.load(event);
  }

  protected override failureState(): FieldsChanged {
    return new FieldsChanged();
  }

  private startOver(keepsItems: boolean): void {
    this.knownRevision = followRevision();
    this.friends.startOver({ keepsItems });
  }

  private async *reloadIfStale(event: FriendsEvent): AsyncGenerator<FieldsChanged> {
    const isStale = followRevision() !== this.knownRevision;
    if (isStale && !this.isDisposed) yield* this.reload(event);
  }

  /** Reloads the list in the background, after the customer has followed or unfollowed people. */
  private async *reload(event: FriendsEvent): AsyncGenerator<FieldsChanged> {
    this.startOver(true);
    yield* this.load(event, silent);
  }

  private async *load(event: FriendsEvent, options?: typeof silent): AsyncGenerator<FieldsChanged> {
    const { friends, type } = this;
    const { generation } = friends;
    if (type === undefined) return;
    const fetch = async (cursor: number) => {
      // Stop loading further pages if the customer has closed the page or switched to another list, or if a newer
      // reload has begun.
      if (this.isDisposed || generation !== friends.generation) return undefined;
      // Don't report a failed load after the customer has switched to another list.
      const failureOptions = options ?? {
        onFailure: reportIf(() => generation === friends.generation),
      };
      return readFriends(
        () => FriendsService.instance().fetch(type, cursor, { event, bloc: this }, failureOptions),
        ({ items }) => items,
      );
    };
    yield* friends.load(
      (first) =>
        first > 0 ? fetch(first) : fetchAtLeast(fetch, first, friends.items?.length ?? 0),
      () => new FieldsChanged(),
    );
  }

  private async *follow(event: FriendsEventFollow): AsyncGenerator<FieldsChanged> {
    const { buddy, isFollowed } = event;
    const { isWinemaker, urlString } = buddy;
    if (urlString === undefined) return;
    let outcome: ChangeOutcome | undefined;
    yield* followTogglesFor(buddy).changeUnlessSaving(
      urlString,
      isFollowed,
      { event, bloc: this },
      (result) => {
        outcome = result;
        return new FieldsChanged();
      },
      (url, value, caller, changeOptions) =>
        (value ? follow : unfollowFromList)(
          isWinemaker ? 'winemaker' : 'customer',
          url,
          caller,
          changeOptions,
        ),
    );
    if (outcome === 'done' && !this.isDisposed) yield* this.reload(event);
  }
}
