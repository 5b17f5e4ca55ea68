import { useMemo, useRef, useState } from 'react';
import { Platform, StatusBar, StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ShelfController, useCurrentPage } from '../shared/shelf_controller';
import { photoTexts as texts, postTexts } from '../strings/uk/wall_post_texts';
import { fill } from '../shared/fill';
import { AppIcon } from '../widgets/icons/app_icon';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { GalleryPhoto } from '../widgets/photos/gallery_photo';
import type { ScreenRect } from '../widgets/photos/screen_rect';
import { useDesktopControls } from '../widgets/photos/use_desktop_controls';
import type { Zoom } from '../widgets/photos/zoom_area';
import { Pager } from '../widgets/shelves/pager';
import { PressableSurface } from '../widgets/ui_library/buttons/pressable_surface';
import { BackButton } from '../widgets/ui_library/page/custom_app_bar';
import { AppText } from '../widgets/ui_library/text/app_text';
import { HiddenTitle } from '../widgets/ui_library/text/hidden_title';

/** Shows photos in full screen, one at a time. The customer can zoom in. */
export function PhotosPage({
  urls,
  index,
  from,
}: {
  urls: readonly string[];
  /** The index of the first photo to show. */
  index: number;
  /** The position of the tapped thumbnail on the screen, from which the photo zooms in. */
  from?: ScreenRect;
}) {
  usePageAnalytics({ pageName: 'photos' });
  const { height, width } = useWindowDimensions();
  const pageSize = useMemo(() => ({ height, width }), [height, width]);
  const { top, bottom } = useSafeAreaInsets();
  const [controller] = useState(() => new ShelfController(index));
  const count = urls.length;
  const currentIndex = useCurrentPage(controller, count);
  const [zoomedPhoto, setZoomedPhoto] = useState<number>();
  const zoom = useRef<Zoom>(null);
  const changePhoto = (step: 1 | -1) => {
    const next = currentIndex + step;
    if (next >= 0 && next < count) controller.animateToPage(next);
  };
  useDesktopControls({ changePhoto, zoom: (...args) => zoom.current?.(...args) });
  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <HiddenTitle>{texts.title}</HiddenTitle>
      <Pager
        controller={controller}
        count={count}
        renderedPerSide={1}
        scrollEnabled={zoomedPhoto !== currentIndex}
        renderPage={(photoIndex) => (
          <GalleryPhoto
            url={urls[photoIndex] ?? ''}
            label={fill(postTexts.photo, { number: String(photoIndex + 1), count: String(count) })}
            minScale={0.5 + photoIndex / 10}
            from={photoIndex === index ? from : undefined}
            page={pageSize}
            zoom={photoIndex === currentIndex ? zoom : undefined}
            onZoomed={(isZoomed) => setZoomedPhoto(isZoomed ? photoIndex : undefined)}
          />
        )}
      />
      <View style={[styles.back, { top }]}>
        <BackButton color="white" />
      </View>
      <AppText aria-live="polite" style={[styles.position, { bottom }]}>
        {fill(texts.position, { number: String(currentIndex + 1), count: String(count) })}
      </AppText>
      {/* In browsers, show buttons to change the photo: customers can't swipe with a mouse. */}
      {Platform.OS === 'web' && currentIndex > 0 && (
        <Arrow
          icon="chevronLeft"
          label={texts.previous}
          side="left"
          onTap={() => changePhoto(-1)}
        />
      )}
      {Platform.OS === 'web' && currentIndex < count - 1 && (
        <Arrow icon="chevronRight" label={texts.next} side="right" onTap={() => changePhoto(1)} />
      )}
    </View>
  );
}

const Arrow = ({
  icon,
  label,
  side,
  onTap,
}: {
  icon: 'chevronLeft' | 'chevronRight';
  label: string;
  side: 'left' | 'right';
  onTap: () => void;
}) => (
  <PressableSurface
    role="button"
    aria-label={label}
    onPress={onTap}
    style={[styles.arrow, { [side]: 8 }]}
  >
    <AppIcon name={icon} size={30} color="white" />
  </PressableSurface>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  back: { position: 'absolute', left: 8 },
  position: { position: 'absolute', right: 0, padding: 24, color: 'white', fontSize: 17 },
  arrow: {
    position: 'absolute',
    top: '50%',
    width: 48,
    height: 48,
    marginTop: -24,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
