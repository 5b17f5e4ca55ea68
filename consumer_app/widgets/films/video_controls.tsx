import { Pressable, StyleSheet, View } from 'react-native';
import { filmTexts } from '../../strings/uk/film_texts';
import { AppIcon } from '../icons/app_icon';
import { PlaySymbol } from './play_symbol';

/** The controls on top of a film: a full-screen button in the corner. A tap anywhere else plays or pauses the film. */
export function VideoControls({
  isPlaying,
  onTap,
  onFullScreen,
}: {
  isPlaying: boolean;
  onTap: () => void;
  onFullScreen: () => void;
}) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable
        role="button"
        aria-label={isPlaying ? filmTexts.pause : filmTexts.play}
        onPress={onTap}
        style={styles.film}
      >
        {!isPlaying && <PlaySymbol size={24} />}
      </Pressable>
      <Pressable
        role="button"
        aria-label={filmTexts.fullScreen}
        onPress={onFullScreen}
        style={styles.fullScreen}
      >
        <AppIcon name="fullScreen" size={24} color="white" />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  film: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // The icon is 8 points from the corner. More padding on the other sides enlarges its touch area.
  fullScreen: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    padding: 8,
    paddingTop: 16,
    paddingLeft: 16,
  },
});
