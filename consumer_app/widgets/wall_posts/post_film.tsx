import { StyleSheet, View } from 'react-native';
import type { WallMedia } from '../../model/wall_posts/wall_media';
import { WallService } from '../../services/wall_service';
import { postTexts as texts } from '../../strings/uk/wall_post_texts';
import { PlaySymbol } from '../films/play_symbol';
import { CoverImage } from '../pictures/cover_image';
import { AppText } from '../ui_library/text/app_text';
import { WallMediaThumbnail, thumbnailSize } from './wall_media_thumbnail';

const stillOf = (film: WallMedia) => film.getVideoThumbnailUrl(WallService.instance().kVideoPath);

/** The preview picture of a film on a wall. A tap opens the thread of the post, which plays the film. */
export const FilmStill = ({ film, onPlay }: { film: WallMedia; onPlay: () => void }) =>
  film.getVideoMediaUrl(WallService.instance().kVideoPath) === undefined ? (
    <UnreadyFilm film={film} />
  ) : (
    <WallMediaThumbnail url={stillOf(film)} label={texts.playFilm} onTap={onPlay}>
      <View style={styles.play}>
        <PlaySymbol size={24} />
      </View>
    </WallMediaThumbnail>
  );

/** Shown instead of a film that can't be played yet, for example because the video service is still processing it. */
export const UnreadyFilm = ({ film }: { film: WallMedia }) => (
  <View style={styles.unready}>
    <CoverImage url={stillOf(film)} width={thumbnailSize} height={thumbnailSize} greyPlaceholder />
    <AppText style={styles.text}>{texts.filmNotReady}</AppText>
  </View>
);

const styles = StyleSheet.create({
  play: { position: 'absolute', alignSelf: 'center' },
  unready: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1 },
});
