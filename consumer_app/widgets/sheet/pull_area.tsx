import {
  createContext,
  useContext,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { ComponentRef, ReactNode, Ref } from 'react';
import { View } from 'react-native';
import type { ScrollViewProps, StyleProp, ViewStyle } from 'react-native';
import { GestureDetector, ScrollView, usePanGesture } from 'react-native-gesture-handler';
import type { PanGesture } from 'react-native-gesture-handler';
import type { PulledList, PullHandlers } from './pull_handlers';

interface Area {
  readonly pan: PanGesture;
  readonly isPulling: boolean;
  /** The touched scroll views, the innermost first. */
  readonly touchedLists: Set<PulledList>;
}

const AreaContext = createContext<Area | undefined>(undefined);

/**
 * Calls `handlers` when the customer pulls the content down while the touched list is at its top. Set `claimsGesture`
 * to handle other gestures, too. Use `PullScrollView` for all scroll views inside this area.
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
  const [isPulling, setIsPulling] = useState(false);
  const [touchedLists] = useState(() => new Set<PulledList>());
  const latest = useRef(handlers);
  const startOffset = useRef(0);
  const isHandled = useRef(false);
  useEffect(() => {
    latest.current = handlers;
  });

  const pan = usePanGesture({
    disableReanimated: true,
    testID: 'pull',
    ...(handlers.claimsGesture
      ? { activeOffsetY: [-8, 8] }
      : { activeOffsetY: 8, failOffsetY: -8 }),
    failOffsetX: [-16, 16],
    onActivate(event) {
      const lists = [...touchedLists];
      const isClaimed =
        latest.current.claimsGesture?.(event.translationY > 0) ??
        lists.every((list) => list.offset() <= 0);
      isHandled.current = isClaimed && latest.current.onPullStart(lists[0]);
      startOffset.current = event.translationY;
      setIsPulling(isHandled.current);
    },
    onUpdate(event) {
      if (isHandled.current) latest.current.onPull(event.translationY - startOffset.current);
    },
    onDeactivate(event) {
      if (!isHandled.current) return;
      if (event.canceled) latest.current.onPullCancel();
      else latest.current.onPullEnd(event.velocityY);
    },
    onFinalize() {
      touchedLists.clear();
      isHandled.current = false;
      setIsPulling(false);
    },
  });

  const area = useMemo(() => ({ pan, isPulling, touchedLists }), [pan, isPulling, touchedLists]);
  return (
    <AreaContext value={area}>
      <GestureDetector gesture={pan}>
        <View collapsable={false} style={style}>
          {children}
        </View>
      </GestureDetector>
    </AreaContext>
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
  const area = useContext(AreaContext);
  const latest = useRef(onSlide);
  const lastX = useRef(0);
  useEffect(() => {
    latest.current = onSlide;
  });
  const pan = usePanGesture({
    disableReanimated: true,
    minDistance: 0,
    block: area?.pan,
    onBegin: ({ x }) => void (lastX.current = x),
    onUpdate: ({ x }) => latest.current((lastX.current = x)),
    // A tap ends without a movement, so `onUpdate` is not called. Report the tap here.
    onFinalize: () => latest.current(lastX.current),
  });
  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false} style={style}>
        {children}
      </View>
    </GestureDetector>
  );
}

/** A scroll view for the content of a `PullArea`. While the customer pulls that area, only `handlers` can scroll it. */
export function PullScrollView({
  onScroll,
  scrollEnabled = true,
  ref,
  ...rest
}: ScrollViewProps & { ref?: Ref<ComponentRef<typeof ScrollView>> }) {
  const area = useContext(AreaContext);
  const offset = useRef(0);
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  useImperativeHandle(ref, () => view.current!, []);
  const [list] = useState<PulledList>(() => ({
    offset: () => offset.current,
    scrollTo: (y) => view.current?.scrollTo({ y, animated: false }),
  }));
  return (
    <ScrollView
      ref={view}
      scrollEventThrottle={16}
      {...rest}
      {...(area && { simultaneousWith: area.pan, onBegin: () => void area.touchedLists.add(list) })}
      scrollEnabled={scrollEnabled && !area?.isPulling}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
    />
  );
}
