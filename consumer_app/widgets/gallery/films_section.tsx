import { StyleSheet, View } from 'react-native';
import { AuthService } from '../../services/auth_service';
import { EmbedVideoPlayer } from '../films/embed_video_player';
import { YoutubeVideoPlayer } from '../films/youtube_video_player';
import { GallerySection } from './gallery_section';

export const FilmsSection = () => (
  <GallerySection title="Films">
    {['harvest.mp4', 'none.mp4'].map((film) => (
      <View key={film} style={styles.box}>
        <EmbedVideoPlayer url={AuthService.instance().buildUrl(`/uploads/${film}`)} />
      </View>
    ))}
    <YoutubeVideoPlayer videoId="NineYrsCava" />
  </GallerySection>
);

const styles = StyleSheet.create({ box: { height: 200, backgroundColor: 'black' } });
