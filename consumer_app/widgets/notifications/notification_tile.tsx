import { StyleSheet, View } from 'react-native';
import type { AppNotification } from '../../model/app_notifications/app_notification';
import { brandBlue } from '../../shared/app_colors';
import { notificationTexts as texts } from '../../strings/uk/notification_texts';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { CircularImage } from '../ui_library/rows/circular_image';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';

const pictureSize = 60;
const dotColumn = 10;
const gap = 8;

/** A notification in the list. Unread ones have a dot. */
export function NotificationTile({
  notification,
  onTap,
}: {
  notification: AppNotification;
  onTap: () => void;
}) {
  const { contentPath, hasRead, heading = '', iconPath = '', subHeading = '' } = notification;
  const isNew = hasRead !== true;
  const hasPicture = iconPath !== '';
  // Three lines of large text would only hold a few words, so allow more lines.
  const maxLines = useHasLargeText() ? 20 : 3;
  const event = {
    eventName: 'tap_notification',
    eventProperties: () => ({
      heading,
      sub_heading: subHeading,
      content_path: contentPath,
      has_read: String(hasRead ?? null),
      icon_path: iconPath,
    }),
  };
  return (
    <View>
      <PressableSurface
        role="button"
        aria-label={[isNew && texts.isNew, heading, subHeading].filter(Boolean).join('. ')}
        onPress={trackedTap(event, onTap)}
        style={styles.tile}
      >
        <View style={styles.dotColumn}>{isNew && <View style={styles.dot} />}</View>
        <NarrowTextBounds margins={dotColumn + gap + (hasPicture ? pictureSize + gap : 0)}>
          <View style={styles.texts}>
            <AppText role="titleSmall">{heading}</AppText>
            <AppText numberOfLines={maxLines}>{subHeading}</AppText>
          </View>
        </NarrowTextBounds>
        {hasPicture && (
          <CircularImage url={iconPath} diameter={pictureSize} margin={0} fit="contain" />
        )}
      </PressableSurface>
      <Separator />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', gap, minHeight: 64 },
  dotColumn: { width: dotColumn, alignItems: 'center' },
  dot: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: brandBlue },
  texts: { flex: 1, gap: 4 },
});
