import { useEffect, useMemo, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { NetworkPicture } from '../../platform/network_picture';
import type { PictureSize } from '../../platform/network_picture';
import { pictureSource } from '../../services/picture_source';
import { photoTexts } from '../../strings/uk/wall_post_texts';
import { AppText } from '../ui_library/text/app_text';
import { animateTo, useReducedMotion } from '../ui_library/motion/motion';
import { PhotoBounds } from './photo_transform';
import type { Size } from './photo_transform';
import type { ScreenRect } from './screen_rect';
import { ZoomArea } from './zoom_area';
import type { ZoomAreaProps } from './zoom_area';

const expandTime = 250;

/** A photo that can be zoomed. At first, the whole photo fits the page. */
export function GalleryPhoto({
  url,
  label,
  minScale,
  from,
  page,
  ...area
}: {
  url: string;
  label: string;
  minScale: number;
  /** The position of the thumbnail, from which the photo grows when it opens. */
  from: ScreenRect | undefined;
  page: Size;
} & Pick<ZoomAreaProps, 'zoom' | 'onZoomed'>) {
  const [source] = useState(() => pictureSource(url));
  const [picture, setPicture] = useState<PictureSize>();
  const [hasFailed, setHasFailed] = useState(url === '');
  const bounds = useMemo(
    () => picture && new PhotoBounds(page, picture, minScale),
    [page, picture, minScale],
  );
  if (hasFailed) {
    return (
      <View style={styles.failure}>
        <AppText style={styles.text}>{photoTexts.failed}</AppText>
      </View>
    );
  }
  return (
    // Without an accessible element on the page, VoiceOver could not move to the next photo.
    <View accessible role="img" aria-label={label} style={styles.page}>
      <ExpandAnimation from={from} page={page}>
        <ZoomArea {...area} page={page} bounds={bounds}>
          <View style={page}>
            <NetworkPicture
              source={source}
              fit="contain"
              alignment="center"
              onLoad={setPicture}
              onError={() => setHasFailed(true)}
            />
          </View>
        </ZoomArea>
      </ExpandAnimation>
    </View>
  );
}

/** Animates its content from a position on the screen to full size. */
function ExpandAnimation({
  from,
  page,
  children,
}: {
  from: ScreenRect | undefined;
  page: Size;
  children: ReactNode;
}) {
  const isMotionReduced = useReducedMotion();
  const isAnimated = from !== undefined && !isMotionReduced;
  const [progress] = useState(() => new Animated.Value(isAnimated ? 0 : 1));
  useEffect(() => {
    if (isAnimated) animateTo(progress, 1, expandTime).start();
  }, [isAnimated, progress]);
  const interpolate = (start: number, end: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  const { height, width, x, y } = from ?? { x: 0, y: 0, ...page };
  return (
    <Animated.View
      style={[
        styles.expanding,
        {
          transform: [
            { translateX: interpolate(x + (width - page.width) / 2, 0) },
            { translateY: interpolate(y + (height - page.height) / 2, 0) },
            { scale: interpolate(width / page.width, 1) },
          ],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Prevents an enlarged photo from covering the next one.
  page: { flex: 1, overflow: 'hidden' },
  expanding: { flex: 1 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 48 },
  text: { color: 'white', textAlign: 'center' },
});
