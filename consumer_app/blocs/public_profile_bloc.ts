import type { PublicProfile } from '../model/public_profile';
import { quietlyAndSoon } from '../services/http/back_end_call';
import { PeopleService } from '../services/people_service';
import { Answers } from './pieces/answers';
import { BlocEventStateBase } from './bloc_event_state_base';
import { PublicProfileEventFetch } from './events/bloc_public_profile_event';
import type {
  PublicProfileEvent,
  PublicProfileEventFollow,
} from './events/bloc_public_profile_event';
import { FollowedPeople } from './people/followed_people';
import { PublicProfileState } from './states/bloc_public_profile_state';

/** The profile of one customer. Whether this one follows them stands in `FollowedPeople`. */
export class PublicProfileBloc extends BlocEventStateBase<PublicProfileEvent, PublicProfileState> {
  protected override readonly outlivesPage = (event: PublicProfileEvent) =>
    !(event instanceof PublicProfileEventFetch);
  /** Stays until a newer one is there. */
  publicProfile: PublicProfile | undefined;
  isPrivate = false;
  private readonly loads = new Answers();
  private readonly followed = FollowedPeople.instance();

  protected async *eventHandler(event: PublicProfileEvent) {
    if (event instanceof PublicProfileEventFetch) yield* this.fetch(event);
    else yield* this.follow(event);
  }

  protected override failureState(): PublicProfileState {
    return new PublicProfileState({ hasNetworkFailure: !this.publicProfile && !this.isPrivate });
  }

  private async *follow(event: PublicProfileEventFollow) {
    const { isChangeOfMind, isFollowed, urlString } = event;
    const caller = { event, bloc: this };
    const choice = [urlString, isFollowed, caller, () => new PublicProfileState()] as const;
    yield* isChangeOfMind ? this.followed.choose(...choice) : this.followed.press(...choice);
  }

  private async *fetch(event: PublicProfileEventFetch) {
    const load = this.loads.begin();
    const { followed } = this;
    const begun = followed.begin();
    const { isQuiet, urlString } = event;
    const loading = PeopleService.instance().fetchProfile(
      urlString,
      { event, bloc: this },
      isQuiet ? quietlyAndSoon : {},
    );
    yield new PublicProfileState({ isFetching: true });
    const found = await loading;
    if (!found) {
      if (load.isLatest()) yield this.failureState();
      return;
    }
    if (!load.keep()) return;
    this.isPrivate = found === 'private';
    this.publicProfile = found === 'private' ? undefined : found;
    if (found !== 'private') {
      // A link can write the name in other letters.
      const { iFollowThisCustomer = false, urlString: ownUrl = urlString } = found;
      followed.hold(ownUrl, iFollowThisCustomer, begun);
    }
    yield new PublicProfileState();
  }
}
