import { useState } from 'react';
import { ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { WallMedia } from '../../model/wall_posts/wall_media';
import { wallRoutes } from '../../routes/wall_routes';
import { WallService } from '../../services/wall_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { postTexts } from '../../strings/uk/wall_post_texts';
import { fill } from '../../shared/fill';
import type { ScreenRect } from '../photos/screen_rect';
import { WallMediaThumbnail, thumbnailSize } from './wall_media_thumbnail';

const margin = 8;

/** The photos of a post, side by side. Photos beyond the screen are only loaded when the customer scrolls the row. */
export function PostPhotos({ photos }: { photos: readonly WallMedia[] }) {
  const { width } = useWindowDimensions();
  const [hasScrolled, setHasScrolled] = useState(false);
  const visibleCount = Math.ceil(width / (thumbnailSize + 2 * margin));
  const loadedCount = hasScrolled ? photos.length : visibleCount;
  const { kImagePath } = WallService.instance();
  const urls = photos.map((photo) => photo.getWallImageUrl(kImagePath));
  const open = (index: number, from: ScreenRect) =>
    void rootNavigator.push(wallRoutes.photos, { urls, index, from }, 'fade');
  return (
    <ScrollView
      horizontal
      // On Android, lets a row that is wider than the screen scroll inside swipeable tabs, which would otherwise handle
      // all swipes.
      nestedScrollEnabled={photos.length >= visibleCount}
      showsHorizontalScrollIndicator={false}
      onScroll={() => setHasScrolled(true)}
      scrollEventThrottle={100}
      style={styles.row}
    >
      {urls.map((url, index) => (
        <View key={index} style={styles.photo}>
          {index < loadedCount && (
            <WallMediaThumbnail
              url={url}
              label={fill(postTexts.photo, {
                number: String(index + 1),
                count: String(photos.length),
              })}
              onTap={(from) => open(index, from)}
            />
          )}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { height: thumbnailSize, flexGrow: 0, marginHorizontal: -margin },
  photo: { width: thumbnailSize, marginHorizontal: margin },
});
