import { useNavigation } from '@react-navigation/native';
import {
  createContext,
  useContext,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { ReactNode, Ref } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { systemBack } from '../../platform/system_back';
import { useReducedMotion } from '../ui_library/motion/motion';
import { useOwnScrolling } from './sheet_body';
import { useSheetFrame } from './sheet_frame';
import { PagePosition, SwitcherPages } from './switcher_pages';
import { SwitcherPageView, switchTime } from './switcher_page_view';

type PageBuilder = () => ReactNode;

export interface Switcher {
  readonly push: (builder: PageBuilder) => void;
  /** Adds a page on top, and removes the lowest page of the stack. */
  readonly pushReplacement: (builder: PageBuilder) => void;
  /** Goes back one page. On the first page, closes the sheet. */
  readonly pop: () => void;
  /** True if there is a page below the one that calls `useSwitcher`. */
  readonly canPop: boolean;
}

const SwitcherContext = createContext<Switcher | undefined>(undefined);

/** Returns the page stack of the surrounding sheet, or `undefined` if it has none. */
export const useSwitcher = (): Switcher | undefined => useContext(SwitcherContext);

/** A stack of pages inside a sheet or dialog. Its height always adapts to the current page. */
export function HeightAdaptingAnimatedSwitcher({
  builder,
  ref,
  isForwardOnly = false,
}: {
  builder: PageBuilder;
  /** Lets the component that renders this stack add a page to it. The pages in the stack call `useSwitcher` instead. */
  ref?: Ref<Pick<Switcher, 'push'>>;
  /** Set if the customer can't return to completed steps. The system's back action closes the sheet instead. */
  isForwardOnly?: boolean;
}) {
  const [pages, setPages] = useState(() => SwitcherPages.startingWith(builder()));
  const frame = useSheetFrame();
  const window = useWindowDimensions();
  const { height, animateHeight } = useAnimatedHeight();
  const [width, setWidth] = useState(window.width);
  useOwnScrolling();

  const latest = useRef({ pages, close: frame?.close });
  useEffect(() => {
    latest.current = { pages, close: frame?.close };
  });
  const [actions] = useState(() => ({
    push: (next: PageBuilder) => setPages((current) => current.push(next())),
    pushReplacement: (next: PageBuilder) => setPages((current) => current.pushReplacement(next())),
    pop() {
      if (latest.current.pages.canPop) setPages((current) => current.pop());
      else latest.current.close?.();
    },
  }));
  useImperativeHandle(ref, () => actions, [actions]);
  const [lower, upper] = useMemo(
    () => [
      { ...actions, canPop: false },
      { ...actions, canPop: true },
    ],
    [actions],
  );

  const navigation = useNavigation();
  useEffect(
    () =>
      systemBack.listen(() => {
        const canPop = !isForwardOnly && latest.current.pages.canPop;
        const goesBack = canPop && navigation.isFocused();
        if (goesBack) actions.pop();
        return goesBack;
      }),
    [navigation, actions, isForwardOnly],
  );

  return (
    <Animated.View
      style={[styles.window, height && { height }]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      {pages.renderedPages().map(({ page, position, canPop, isLeaving }) => (
        <SwitcherPageView
          key={page.key}
          position={position}
          isLeaving={isLeaving}
          isFirst={page.key === 1}
          isInFlow={!height}
          isDialog={frame?.isDialog ?? false}
          width={width}
          maxHeight={frame?.maxHeight ?? window.height}
          onHeight={(measured) => position === PagePosition.top && animateHeight(measured)}
          onTransitionEnd={() => setPages((current) => current.unmountIfRemoved(page.key))}
        >
          <SwitcherContext value={canPop ? upper : lower}>{page.view}</SwitcherContext>
        </SwitcherPageView>
      ))}
    </Animated.View>
  );
}

/**
 * Returns the height of the page stack, and a function that animates it to the height of the current page. `height` is
 * `undefined` until the first page was measured.
 */
function useAnimatedHeight() {
  const isMotionReduced = useReducedMotion();
  const [height, setHeight] = useState<Animated.Value>();
  const animateHeight = (measured: number) => {
    if (!height) setHeight(new Animated.Value(measured));
    else {
      Animated.timing(height, {
        toValue: measured,
        duration: isMotionReduced ? 0 : switchTime,
        useNativeDriver: false,
      }).start();
    }
  };
  return { height, animateHeight };
}

const styles = StyleSheet.create({ window: { overflow: 'hidden' } });
