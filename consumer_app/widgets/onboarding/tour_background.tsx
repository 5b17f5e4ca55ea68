import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { NetworkPicture } from '../../platform/network_picture';
import { HttpService } from '../../services/http_service';
import { ImageService } from '../../services/image_service';
import { pictureSource } from '../../services/picture_source';
import { argb } from '../../shared/app_colors';
import { scrim } from '../pictures/scrim';
import { animateTo } from '../ui_library/motion/motion';
import { useHasLargeText } from '../ui_library/text/text_bounds';

const pictureNames = ['basket', 'scan', 'search', 'profile', 'winemaker', 'feedback'];

/** The colour at the lower edge of the bundled picture. Continues the picture on taller screens. */
export const paper = argb(0xfff8f3e9);

/** Shows one picture per page of the tour. The last picture stays for all further pages. */
export function TourBackground({
  page,
  isBehindTexts,
}: {
  page: number;
  /** Set to add a light area behind the texts, to keep them readable on any picture. */
  isBehindTexts: boolean;
}) {
  const currentIndex = Math.min(page, pictureNames.length - 1);
  const height = useHasLargeText() ? 760 : 560;
  return (
    <View aria-hidden style={styles.background}>
      <BundledPicture />
      {/* Also render the next picture, to preload it. */}
      {pictureNames.slice(0, currentIndex + 2).map((name, index) => (
        <TourPicture key={name} name={name} isShown={index <= currentIndex} />
      ))}
      <View style={styles.top} />
      {isBehindTexts && <View style={[styles.bottom, { height }]} />}
    </View>
  );
}

/**
 * A picture that is bundled with the app. Visible until the first picture has loaded, and instead of pictures that fail
 * to load.
 */
const BundledPicture = () => (
  <Image source={require('../../images/onboarding/app_basket.jpg')} style={styles.bundled} />
);

/** One picture of the tour. Fades in on top of the previous one. */
function TourPicture({ name, isShown }: { name: string; isShown: boolean }) {
  const [source] = useState(() => {
    const url = ImageService.instance().contentImage(
      `images/content-images/app/onboarding/app_${name}.jpg`,
    );
    return pictureSource(HttpService.instance().convertToSecureUrl(url));
  });
  const [phase, setPhase] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [opacity] = useState(() => new Animated.Value(0));
  const isVisible = isShown && phase !== 'loading';
  useEffect(() => animateTo(opacity, isVisible ? 1 : 0, 300).start(), [opacity, isVisible]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
      {phase === 'failed' ? (
        <BundledPicture />
      ) : (
        <NetworkPicture
          source={source}
          fit="cover"
          alignment="top"
          onLoad={() => setPhase('loaded')}
          onError={() => setPhase('failed')}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1, overflow: 'hidden' },
  bundled: { position: 'absolute', width: '100%', height: 'auto', aspectRatio: 900 / 1950 },
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 120,
    ...scrim('top', 0xffffff, [0.7, 0]),
  },
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    ...scrim('top', 0xffffff, [0, 0.8, 0.9, 0.9, 0.9]),
  },
});
