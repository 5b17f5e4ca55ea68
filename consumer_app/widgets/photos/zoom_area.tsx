import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import type { GestureResponderEvent, ViewStyle } from 'react-native';
import type { PhotoBounds, Point, Size } from './photo_transform';
import { ZoomGesture } from './zoom_gesture';

/** Zooms the visible photo around a point, which is relative to the centre of the screen. */
export type Zoom = (factor: number, point?: Point) => void;

export interface ZoomAreaProps {
  page: Size;
  /** Limits how far the photo can be moved and zoomed. `undefined` until the picture has loaded. */
  bounds: PhotoBounds | undefined;
  /** A ref to the function that zooms the photo. Call that function for keys and the mouse wheel. */
  zoom?: Ref<Zoom> | undefined;
  /**
   * Called when the customer zooms, except on iOS. `isZoomed` is true while two fingers zoom the photo, and while the
   * photo is enlarged. The row of photos must not scroll then.
   */
  onZoomed: (isZoomed: boolean) => void;
  children: ReactNode;
}

/** Lets the customer zoom a photo and move the enlarged photo. */
export function ZoomArea({ page, bounds, zoom, onZoomed, children }: ZoomAreaProps) {
  const [isZoomed, setIsZoomed] = useState(false);
  const gesture = useMemo(() => new ZoomGesture(page), [page]);
  useEffect(() => gesture.setBounds(bounds), [gesture, bounds]);
  const notifyZoomed = useEffectEvent((value: boolean) => {
    setIsZoomed(value);
    onZoomed(value);
  });
  useEffect(() => gesture.listen((value) => notifyZoomed(value)), [gesture]);
  useImperativeHandle(zoom, () => gesture.zoom, [gesture]);
  const { responder, scale, x, y } = gesture;
  return (
    <Animated.View
      {...responder.panHandlers}
      {...onTap(gesture.tap)}
      style={[
        styles.area,
        // While the photo isn't enlarged, let the browser scroll to the next one.
        { touchAction: isZoomed ? 'none' : 'pan-x' } as ViewStyle,
        { transform: [{ translateX: x }, { translateY: y }, { scale }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}

/**
 * Detects taps without capturing the touch, so that the row of photos can still scroll. Browsers need `onClick`, which
 * also works with a mouse.
 */
const onTap = (tap: ZoomGesture['tap']) =>
  Platform.OS === 'web'
    ? { onClick: ({ nativeEvent }: GestureResponderEvent) => tap(nativeEvent) }
    : { onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => tap(nativeEvent) };

const styles = StyleSheet.create({ area: { flex: 1 } });
