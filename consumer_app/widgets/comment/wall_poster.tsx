import { StyleSheet, View } from 'react-native';
import { nameOrSomebody } from '../../model/person_name';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { DateService } from '../../services/date_service';
import { ImageService } from '../../services/image_service';
import { AppColors } from '../../shared/app_colors';
import { postTexts } from '../../strings/uk/wall_post_texts';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { CircularImage } from '../ui_library/rows/circular_image';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds } from '../ui_library/text/text_bounds';
import { openPoster, openWallOf } from './open_poster';

export type Poster = Pick<WallPost, 'posterUrl' | 'posterName' | 'posterAccountType'>;

const portraitSize = 36;
/**
 * The width to leave free beside a name: for the portrait with its gap, and for the arrow between the author and the
 * wall.
 */
const spaceBesideName = 60;

const portraitOf = ({ posterAccountType, posterUrl = '' }: Poster): string => {
  const images = ImageService.instance();
  return posterAccountType === 'Winemaker'
    ? images.winemakerHeadline(posterUrl)
    : images.userProfilePhoto(posterUrl);
};

/**
 * Shows an author's portrait, name and type of account. `showDate` adds the date of the post. `showWherePosted` adds
 * its wall, unless that is the author's own.
 */
export function WallPoster({
  poster,
  post,
  showDate = false,
  showWherePosted = false,
}: {
  poster: Poster;
  post?: WallPost;
  showDate?: boolean;
  showWherePosted?: boolean;
}) {
  const { posterAccountType, posterUrl } = poster;
  const posterName = nameOrSomebody(poster.posterName);
  const open = () => openPoster(poster);
  const isElsewhere = showWherePosted && post && post.urlString !== posterUrl;
  return (
    <View style={[styles.row, !showWherePosted && styles.centred]}>
      {/* Hidden from screen readers: the name beside it opens the same page. */}
      <PressableSurface onPress={open} aria-hidden tabIndex={-1} style={styles.portrait}>
        <CircularImage url={portraitOf(poster)} diameter={portraitSize} margin={0} />
      </PressableSurface>
      <View style={styles.texts}>
        <View style={styles.line}>
          <NarrowTextBounds margins={spaceBesideName}>
            <Name text={posterName} onTap={open} />
            {posterAccountType ? <Badge type={posterAccountType} /> : null}
            {isElsewhere && (
              <View style={styles.wall}>
                <AppIcon name="chevronRight" color="black" label={postTexts.postedTo} />
                <Name text={nameOrSomebody(post.wallName)} onTap={openWallOf(post)} />
              </View>
            )}
          </NarrowTextBounds>
        </View>
        {showDate && post?.postedDate && (
          <AppText>{DateService.instance().fuzzyDate(post.postedDate)}</AppText>
        )}
      </View>
    </View>
  );
}

function Name({ text, onTap }: { text: string; onTap: (() => void) | undefined }) {
  const name = (
    <AppText role="titleSmall" style={styles.name}>
      {text}
    </AppText>
  );
  if (!onTap) return name;
  return (
    <PressableSurface role="link" onPress={onTap} slop={12} style={styles.link}>
      {name}
    </PressableSurface>
  );
}

function Badge({ type }: { type: string }) {
  const color = AppColors.posterAccountTypeColor(type);
  return (
    <View style={[styles.badge, { borderColor: color }]}>
      <AppText role="titleSmall" style={[styles.type, { color }]}>
        {type}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  centred: { alignItems: 'center' },
  // Aligns the portrait with the first line beside it.
  portrait: { alignSelf: 'flex-start' },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  wall: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, marginLeft: -8 },
  link: { flexShrink: 1 },
  name: { color: 'black' },
  badge: { borderWidth: 1.5, borderRadius: 3, paddingHorizontal: 8, paddingVertical: 4 },
  type: { fontSize: 14 },
});
