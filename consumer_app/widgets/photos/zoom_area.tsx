import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import type { GestureResponderEvent, ViewStyle } from 'react-native';
import type { PhotoBounds, Point, Size } from './photo_transform';
import { ZoomGesture } from './zoom_gesture';

/** Zooms the photo in front, around a point measured from the middle of the screen. */
export type Zoom = (factor: number, point?: Point) => void;

export interface ZoomAreaProps {
  page: Size;
  /** Unknown until the picture has come. */
  room: PhotoBounds | undefined;
  /** For keyboard and mouse. */
  zoom?: Ref<Zoom> | undefined;
  /** Hears whether the photo is so large that a finger moves it. */
  onZoomed: (isZoomed: boolean) => void;
  children: ReactNode;
}

/** Holds a photo that can be looked at closely. */
export function ZoomArea({ page, room, zoom, onZoomed, children }: ZoomAreaProps) {
  const [isZoomed, setIsZoomed] = useState(false);
  const gesture = useMemo(() => new ZoomGesture(page), [page]);
  useEffect(() => gesture.enter(room), [gesture, room]);
  const tell = useEffectEvent((value: boolean) => {
    setIsZoomed(value);
    onZoomed(value);
  });
  useEffect(() => gesture.listen((value) => tell(value)), [gesture]);
  useImperativeHandle(zoom, () => gesture.zoom, [gesture]);
  const { responder, scale, x, y } = gesture;
  return (
    <Animated.View
      {...responder.panHandlers}
      {...onTap(gesture.tap)}
      style={[
        styles.area,
        // While the photo is small, browsers turn to the next one by themselves.
        { touchAction: isZoomed ? 'none' : 'pan-x' } as ViewStyle,
        { transform: [{ translateX: x }, { translateY: y }, { scale }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}

/** Without keeping the finger from the row of photos. A browser's click is also that of a mouse. */
const onTap = (tap: ZoomGesture['tap']) =>
  Platform.OS === 'web'
    ? { onClick: ({ nativeEvent }: GestureResponderEvent) => tap(nativeEvent) }
    : { onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => tap(nativeEvent) };

const styles = StyleSheet.create({ area: { flex: 1 } });
