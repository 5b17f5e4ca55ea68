import type { PublicProfile } from '../model/public_profile';
import { silentWithTimeout } from '../services/http/back_end_call';
import { PeopleService } from '../services/people_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import { PublicProfileEventFetch } from './events/bloc_public_profile_event';
import type {
  PublicProfileEvent,
  PublicProfileEventFollow,
} from './events/bloc_public_profile_event';
import { FollowedPeople } from './people/followed_people';
import { Loadable } from './pieces/loadable';

/** Loads another customer's profile. `FollowedPeople` holds whether the customer follows them. */
export class PublicProfileBloc extends BlocEventStateBase<PublicProfileEvent, FieldsChanged> {
  protected override readonly outlivesPage = (event: PublicProfileEvent) =>
    !(event instanceof PublicProfileEventFetch);
  readonly publicProfile = new Loadable<PublicProfile | 'private'>();
  private readonly followedPeople = FollowedPeople.instance();

  protected async *eventHandler(event: PublicProfileEvent) {
    if (event instanceof PublicProfileEventFetch) yield* this.fetch(event);
    else yield* this.follow(event);
  }

  protected override failureState(): FieldsChanged {
    return new FieldsChanged();
  }

  private async *follow(event: PublicProfileEventFollow) {
    const { isChangeOfMind, isFollowed, urlString } = event;
    const caller = { event, bloc: this };
    const change = [urlString, isFollowed, caller, () => new FieldsChanged()] as const;
    yield* isChangeOfMind
      ? this.followedPeople.change(...change)
      : this.followedPeople.changeUnlessSaving(...change);
  }

  private fetch(event: PublicProfileEventFetch) {
    const { isSilent, urlString } = event;
    const caller = { event, bloc: this };
    const options = isSilent ? silentWithTimeout : {};
    return this.publicProfile.load(
      () =>
        this.followedPeople.read(
          () => PeopleService.instance().fetchProfile(urlString, caller, options),
          (profile) => (profile === 'private' ? [] : [profile]),
        ),
      () => new FieldsChanged(),
    );
  }
}
