import { useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import type { PicturePath } from '../../images';
import { NetworkPicture, isPictureCached } from '../../platform/network_picture';
import type { PictureAlignment, PictureSize } from '../../platform/network_picture';
import { HttpService } from '../../services/http_service';
import { pictureSource } from '../../services/picture_source';
import { usePendingPicture } from '../../shared/pending_pictures';
import { useProvider } from '../../shared/provider_container';
import { isWithinLast } from '../../shared/is_within_last';
import { imageProviderProvider } from '../../top_level_providers';
import { linearEasing, animateTo } from '../ui_library/motion/motion';
import {
  usePictureVersion,
  useRetryWhenLost,
  useRetryAfterCustomerChange,
} from './picture_reloading';
import { LoadingGraphic, greyLoadingGraphic, loadingGraphic } from './loading_graphic';
import { needsBox, resolveFit } from './picture_fit';
import type { CoverFit } from './picture_fit';

export interface CoverImageProps {
  url: string;
  /** Set to show a grey placeholder while loading. */
  greyPlaceholder?: boolean;
  /** If omitted, the picture fills its parent. */
  height?: number;
  width?: number;
  fit?: CoverFit;
  alignment?: PictureAlignment;
  failedToLoadImage?: PicturePath;
  /** True if the surrounding view is only a placeholder. The picture is then left out. */
  isPlaceholder?: boolean;
}

const fadeTime = 400;
// A picture that loads within this many milliseconds was probably cached. Show it without a fade, which would only
// flicker.
const cachedLoadTime = 60;

/**
 * Shows a picture from the network, with a placeholder while loading and a fallback after a failure. Use this for all
 * such pictures, except those that fill the screen.
 */
export function CoverImage(props: CoverImageProps) {
  const { url, height, width, isPlaceholder = false, failedToLoadImage = loadingGraphic } = props;
  const replacement = useProvider(imageProviderProvider);
  const version = usePictureVersion();
  if (isPlaceholder) return null;

  const size = { width: width ?? '100%', height: height ?? '100%' } as const;
  if (replacement) return <Image source={replacement} style={size} aria-hidden />;
  return (
    <View style={[styles.box, size]} aria-hidden>
      {url === '' ? (
        <LoadingGraphic path={failedToLoadImage} />
      ) : (
        <FadeInPicture {...props} key={`${version} ${url}`} />
      )}
    </View>
  );
}

function FadeInPicture({
  url,
  greyPlaceholder = false,
  fit = 'cover',
  alignment = 'center',
  failedToLoadImage = loadingGraphic,
}: CoverImageProps) {
  const createSource = () => pictureSource(HttpService.instance().convertToSecureUrl(url));
  const [source, setSource] = useState(createSource);
  const [startTime] = useState(() => Date.now());
  const [phase, setPhase] = useState<'loading' | 'loaded' | 'refused' | 'lost'>(() =>
    isPictureCached(source) ? 'loaded' : 'loading',
  );
  const [opacity] = useState(() => new Animated.Value(phase === 'loaded' ? 1 : 0));
  const [box, setBox] = useState<PictureSize>();
  const [picture, setPicture] = useState<PictureSize>();
  usePendingPicture(phase === 'loading');
  const hasFailed = phase === 'refused' || phase === 'lost';
  const load = (next: typeof source) => {
    setSource(next);
    setPhase('loading');
  };
  useRetryWhenLost(phase === 'lost', () => load(createSource()));
  useRetryAfterCustomerChange(hasFailed, () => {
    const next = createSource();
    if (next.headers?.Authorization !== source.headers?.Authorization) load(next);
  });

  if (hasFailed) return <LoadingGraphic path={failedToLoadImage} />;

  const handleLoad = (size: PictureSize) => {
    if (needsBox(fit)) setPicture(size);
    if (phase === 'loaded') return;
    if (!isWithinLast(cachedLoadTime, startTime)) {
      animateTo(opacity, 1, fadeTime, linearEasing).start(() => setPhase('loaded'));
    } else {
      opacity.setValue(1);
      setPhase('loaded');
    }
  };
  const handleError = (isRefused: boolean) => {
    console.log(`failed to load: ${source.uri}`);
    setPhase(isRefused ? 'refused' : 'lost');
  };

  return (
    <>
      {phase === 'loading' && (
        <Animated.View style={[styles.layer, { opacity: Animated.subtract(1, opacity) }]}>
          <LoadingGraphic path={greyPlaceholder ? greyLoadingGraphic : loadingGraphic} />
        </Animated.View>
      )}
      <Animated.View
        style={[styles.layer, { opacity }]}
        // Measure the picture only if `fit` depends on its size. Measuring every picture of a long list would slow down
        // scrolling.
        onLayout={needsBox(fit) ? ({ nativeEvent }) => setBox(nativeEvent.layout) : undefined}
      >
        <NetworkPicture
          source={source}
          fit={resolveFit(fit, picture, box)}
          alignment={alignment}
          onLoad={handleLoad}
          onError={handleError}
        />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  layer: { position: 'absolute', inset: 0 },
});
