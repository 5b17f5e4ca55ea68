import { useEffect, useRef } from 'react';
import type { ComponentRef, ReactNode, Ref } from 'react';
import { ScrollView, View } from 'react-native';
import type { ScrollViewProps, StyleProp, ViewStyle } from 'react-native';
import type { PullHandlers } from './pull_handlers';
import { listenForPulls } from './listen_for_pulls';
import { listenForSlides } from './listen_for_slides';

/**
 * Calls `handlers` when the customer pulls the content down, by touch or mouse, while the touched list is at its top.
 * Set `claimsGesture` to handle other gestures, too.
 */
export function PullArea({
  handlers,
  style,
  children,
}: {
  handlers: PullHandlers;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const latest = useRef(handlers);
  const isPulling = useRef(false);
  useEffect(() => {
    latest.current = handlers;
  });
  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    return listenForPulls(element, {
      ...(latest.current.claimsGesture && {
        claimsGesture: (isDownwards) => latest.current.claimsGesture?.(isDownwards) ?? false,
      }),
      onPullStart: (list) => (isPulling.current = latest.current.onPullStart(list)),
      onPull: (distance) => latest.current.onPull(distance),
      onPullEnd(speed) {
        isPulling.current = false;
        latest.current.onPullEnd(speed);
      },
      onPullCancel() {
        isPulling.current = false;
        latest.current.onPullCancel();
      },
    });
  }, []);
  return (
    // Cancels the press of a button when the gesture turns into a pull.
    <View ref={area} style={style} onMoveShouldSetResponderCapture={() => isPulling.current}>
      {children}
    </View>
  );
}

/**
 * Calls `onSlide` with the distance of the touch from the left edge of this view, for example to set a rating. Prevents
 * the gesture from moving a surrounding sheet.
 */
export function SlideArea({
  onSlide,
  style,
  children,
}: {
  onSlide: (x: number) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const latest = useRef(onSlide);
  useEffect(() => {
    latest.current = onSlide;
  });
  useEffect(
    () => listenForSlides(area.current as unknown as HTMLElement, (x) => latest.current(x)),
    [],
  );
  return (
    <View ref={area} style={[slideStyle, style]}>
      {children}
    </View>
  );
}

// Prevents the browser from scrolling or selecting text while the customer slides.
const slideStyle = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

// Prevents the browser's own pull to refresh.
const noPullToRefresh = { overscrollBehaviorY: 'contain' } as ViewStyle;

export const PullScrollView = ({
  style,
  ...rest
}: ScrollViewProps & { ref?: Ref<ComponentRef<typeof ScrollView>> }) => (
  <ScrollView scrollEventThrottle={1} {...rest} style={[noPullToRefresh, style]} />
);
