import { FriendsEventFollow } from '../../blocs/events/bloc_friends_event';
import type { FriendsBloc } from '../../blocs/friends_bloc';
import { followedPeopleProvider } from '../../blocs/people/followed_people';
import type { SharedToggles } from '../../blocs/pieces/shared_toggles';
import { followedMakersProvider } from '../../blocs/winemaker/followed_makers';
import type { Buddy } from '../../model/buddy';
import { linkedRoutes } from '../../routes/linked_routes';
import { ImageService } from '../../services/image_service';
import { useProvider } from '../../shared/provider_container';
import { friendsTexts as texts } from '../../strings/uk/friends_texts';
import { useNavigator } from '../navigation/page_context';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { FollowButton } from '../ui_library/buttons/follow_button';
import { useSharedToggle } from '../ui_library/buttons/use_shared_toggle';
import { useTextBounds } from '../ui_library/text/text_bounds';
import { Tile } from './tile';

/** A customer or winemaker in a list, with a button to follow or unfollow them. */
export function FriendsTile({ buddy, bloc }: { buddy: Buddy; bloc: FriendsBloc }) {
  const navigator = useNavigator();
  const { formattedName, iFollowThisBuddy, isWinemaker, urlString } = buddy;
  if (urlString === undefined) return <Tile title={formattedName} />;
  const images = ImageService.instance();
  const open = () =>
    void (isWinemaker
      ? navigator.push(linkedRoutes.winemaker, { winemakerUrl: urlString })
      : navigator.push(linkedRoutes.publicProfile, { urlString }));
  return (
    <Tile
      title={formattedName}
      image={isWinemaker ? images.winemakerHeadline(urlString) : images.userProfilePhoto(urlString)}
      onTap={open}
      trailing={
        iFollowThisBuddy !== undefined && (
          <FollowFriendButton buddy={buddy} urlString={urlString} bloc={bloc} />
        )
      }
    />
  );
}

function FollowFriendButton({
  buddy,
  urlString,
  bloc,
}: {
  buddy: Buddy;
  urlString: string;
  bloc: FriendsBloc;
}) {
  const toggles = useProvider<SharedToggles<never>>(
    buddy.isWinemaker ? followedMakersProvider : followedPeopleProvider,
  );
  const toggle = useSharedToggle(toggles, urlString);
  const isFollowed = toggle.shown;
  const { textScale } = useTextBounds();
  const label = isFollowed ? texts.unfollow : texts.follow;
  return (
    <FollowButton
      toggle={toggle}
      type={ButtonType.secondary}
      size={ButtonSize.small}
      label={label}
      eventName="change_follow_friend_status"
      eventProperties={() => ({ action: isFollowed ? 'unfollow' : 'follow' })}
      accessibilityLabel={`${label} ${buddy.formattedName}`}
      onPressed={() => bloc.emitEvent(new FriendsEventFollow(buddy, !isFollowed))}
      // Keeps the width of the button when its label changes between "Follow" and "Unfollow".
      style={{ minWidth: 32 + 80 * textScale }}
    />
  );
}
