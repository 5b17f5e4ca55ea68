import { StyleSheet, View } from 'react-native';
import { appNotificationBlocProvider } from '../../blocs/app_notification_bloc';
import { ImageService } from '../../services/image_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { fill } from '../../shared/fill';
import { profileTexts } from '../../strings/uk/profile_texts';
import { useNavigator } from '../navigation/page_context';
import { showMyNotifications } from '../notifications/my_notifications';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { CircularImage } from '../ui_library/rows/circular_image';
import { UnreadBadge } from './unread_badge';

/** A button with the customer's photo and the number of unread notifications. Opens the list of notifications. */
export function CircularProfileThumbnail() {
  const { state } = useBlocState(useProvider(appNotificationBlocProvider));
  const navigator = useNavigator();
  const { totalUnread = 0 } = state ?? {};
  const { newNotifications, notifications } = profileTexts;
  return (
    <PressableSurface
      role="button"
      aria-label={
        totalUnread > 0 ? fill(newNotifications, { count: String(totalUnread) }) : notifications
      }
      onPress={() => showMyNotifications(navigator)}
      style={styles.photo}
    >
      <CircularImage
        url={ImageService.instance().currentUserProfilePhoto()}
        diameter={48}
        margin={0}
      />
      {totalUnread > 0 && (
        <View style={styles.badge}>
          <UnreadBadge count={totalUnread} />
        </View>
      )}
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  photo: { marginRight: 16 },
  badge: { position: 'absolute', top: 0, left: 32 },
});
