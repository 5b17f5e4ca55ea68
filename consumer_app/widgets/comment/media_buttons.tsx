import { StyleSheet, View } from 'react-native';
import type { MediaKind } from '../../platform/photo_picker';
import type { PostDraft } from '../../services/post_drafts';
import { argb, textGrey } from '../../shared/app_colors';
import { composerTexts as texts } from '../../strings/uk/wall_post_texts';
import { fill } from '../../shared/fill';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { ButtonFetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';

/** Buttons that add photos and a film to a post. */
export const MediaButtons = ({
  draft: { images, video },
  picking,
  disabled,
  onPick,
}: {
  draft: PostDraft;
  /** The kind of media that the customer is choosing from their library, if any. */
  picking: MediaKind | undefined;
  /** Set while the post is being sent. */
  disabled: boolean;
  onPick: (kind: MediaKind) => void;
}) => (
  <View style={styles.row}>
    <AppText>{texts.add}</AppText>
    <MediaButton
      icon="imageUpload"
      label={images.length > 0 ? fill(texts.photos, { count: String(images.length) }) : texts.photo}
      badge={images.length > 0 && String(images.length)}
      isPicking={picking === 'photo'}
      disabled={disabled || picking !== undefined}
      onTap={trackedTap({ eventName: 'pick_image_for_wallpost' }, () => onPick('photo'))}
    />
    <MediaButton
      icon="videoUpload"
      label={video ? texts.otherFilm : texts.film}
      badge={video !== undefined && ''}
      isPicking={picking === 'film'}
      disabled={disabled || picking !== undefined}
      onTap={trackedTap({ eventName: 'pick_video_for_wallpost' }, () => onPick('film'))}
    />
  </View>
);

const MediaButton = ({
  icon,
  label,
  badge,
  isPicking,
  disabled,
  onTap,
}: {
  icon: IconName;
  label: string;
  badge: string | false;
  isPicking: boolean;
  disabled: boolean;
  onTap: () => void;
}) => (
  <PressableSurface
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={onTap}
    style={styles.button}
  >
    {isPicking ? <ButtonFetchingIndicator /> : <AppIcon name={icon} size={30} color={textGrey} />}
    {badge !== false && (
      <View style={styles.badge}>
        <AppText allowFontScaling={false} style={styles.number}>
          {badge}
        </AppText>
      </View>
    )}
  </PressableSurface>
);

const badgeSize = 18;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: badgeSize,
    height: badgeSize,
    borderRadius: badgeSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: argb(0xfff7941d),
  },
  number: { fontSize: 10, lineHeight: 12, color: 'white' },
});
