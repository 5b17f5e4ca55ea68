import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NetworkPicture } from '../../platform/network_picture';
import { pictureSource } from '../../services/picture_source';

const ignore = () => {};

export function QuizBackground({ picture }: { picture: string }) {
  const [source] = useState(() => pictureSource(picture));
  return (
    <View aria-hidden style={styles.picture}>
      <NetworkPicture
        source={source}
        fit="cover"
        alignment="center"
        onLoad={ignore}
        onError={ignore}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, opacity: 0.1, pointerEvents: 'none' },
});
