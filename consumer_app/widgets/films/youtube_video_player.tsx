import { Image, StyleSheet, View, useWindowDimensions } from 'react-native';
import { ImageService } from '../../services/image_service';
import { LayoutService } from '../../services/layout_service';
import { argb } from '../../shared/app_colors';
import { filmTexts } from '../../strings/uk/film_texts';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { openOnVideoSite } from './open_on_video_site';
import { PlaySymbol } from './play_symbol';

/** Shows the thumbnail of a film. A tap opens the film on the video site. */
export function YoutubeVideoPlayer({ videoId }: { videoId: string }) {
  const window = useWindowDimensions();
  const height = LayoutService.instance().heightFromFullWidthImageWithAspectRatio(window, 16 / 9);
  return (
    <PressableSurface
      role="link"
      aria-label={filmTexts.onVideoSite}
      onPress={() => void openOnVideoSite(videoId)}
      style={styles.player}
    >
      <View style={[styles.still, { height }]}>
        <Image
          source={{ uri: ImageService.instance().youtubeVideoThumbnail(videoId) }}
          style={StyleSheet.absoluteFill}
          aria-hidden
        />
        <PlaySymbol size={40} />
      </View>
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  player: { marginTop: 24 },
  still: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    overflow: 'hidden',
    // This background is visible until the thumbnail has loaded.
    backgroundColor: argb(0xff4caf50),
  },
});
