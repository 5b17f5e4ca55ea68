import {
  PublicProfileEventFetch,
  PublicProfileEventFollow,
} from '../../blocs/events/bloc_public_profile_event';
import { followedPeopleProvider } from '../../blocs/people/followed_people';
import { PublicProfileBloc } from '../../blocs/public_profile_bloc';
import type { PublicProfile } from '../../model/public_profile';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { publicProfileTexts as texts } from '../../strings/uk/people_texts';
import { fill } from '../../shared/fill';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { FollowButton } from '../ui_library/buttons/follow_button';
import { useSharedToggle } from '../ui_library/buttons/use_shared_toggle';
import { LoadableView } from '../ui_library/page/loadable_view';

export function FollowUserButton({
  profile: { firstName: user, urlString = '' },
  bloc,
  path,
}: {
  profile: PublicProfile;
  bloc: PublicProfileBloc;
  /** The button's location in the app, for analytics. */
  path: string;
}) {
  const followedPeople = useProvider(followedPeopleProvider);
  const toggle = useSharedToggle(followedPeople, urlString);
  const isFollowed = toggle.shown;
  return (
    <FollowButton
      toggle={toggle}
      textProps={{ maxLines: 2 }}
      label={fill(isFollowed ? texts.follows : texts.follow, { user })}
      eventName="edit_user_follow"
      eventProperties={() => ({ action: isFollowed ? 'unfollow' : 'follow', path })}
      onPressed={() => bloc.emitEvent(new PublicProfileEventFollow(urlString, !isFollowed))}
    />
  );
}

/** Follows or unfollows a customer of whom only the `urlString` is known. Loads their profile first. */
export function FollowByUrlStringButton({ urlString, path }: { urlString: string; path: string }) {
  const load = () => new PublicProfileEventFetch(urlString, true);
  const bloc = useOwnedBloc(() => new PublicProfileBloc(), load);
  useBlocState(bloc);
  return (
    <LoadableView
      data={bloc.publicProfile}
      onRetry={() => bloc.emitEvent(load())}
      skeleton={
        <CustomButton
          type={ButtonType.primary}
          eventName="edit_user_follow"
          isBusy
          onPressed={null}
        >
          {null}
        </CustomButton>
      }
    >
      {(profile) =>
        profile !== 'private' && <FollowUserButton profile={profile} bloc={bloc} path={path} />
      }
    </LoadableView>
  );
}
