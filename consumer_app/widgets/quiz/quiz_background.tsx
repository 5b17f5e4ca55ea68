import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NetworkPicture } from '../../platform/network_picture';
import { AuthService } from '../../services/auth_service';
import { pictureSource } from '../../services/picture_source';

const path = '/images/content-images/app/wine-cellaro/phone_promo.jpg';
const longestWait = 2000;

/** A faint picture behind the quiz. It tells when it is there, or need not be waited for any longer. */
export function QuizBackground({ onReady }: { onReady: () => void }) {
  const [source] = useState(() => pictureSource(AuthService.instance().contentProdUrl + path));
  const stopWaiting = useEffectEvent(onReady);
  useEffect(() => {
    const timer = setTimeout(() => stopWaiting(), longestWait);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View aria-hidden style={styles.picture}>
      <NetworkPicture
        source={source}
        fit="cover"
        alignment="center"
        onLoad={onReady}
        onError={onReady}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, opacity: 0.1, pointerEvents: 'none' },
});
