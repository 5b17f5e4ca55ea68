import { useMemo, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb } from '../../../shared/app_colors';
import { AppPadding } from '../../../shared/app_padding';
import { useTheme } from '../../../shared/theme_context';
import { AutoSizeText } from '../text/auto_size_text';
import { BackButton } from './custom_app_bar';
import { usePageScroll } from './page_scroll';
import type { PageScroll } from './page_scroll';

const expandedHeight = 128;
const toolbarHeight = 56;
const collapseDistance = expandedHeight - toolbarHeight;
const maxScale = 1.5;
const titleBottom = 16;

/**
 * Returns the scroll position and props for a page with an `AnimatedAppBar`. With these props, the content of the page
 * begins below the bar.
 */
export function useAppBarScroll() {
  const scroll = usePageScroll();
  const { top } = useSafeAreaInsets();
  return useMemo(() => {
    const paddingTop = top + expandedHeight;
    const props = { ...scroll.props, contentContainerStyle: { paddingTop } };
    return { ...scroll, props };
  }, [scroll, top]);
}

/**
 * The large title of a page, which shrinks to a normal bar while the page scrolls. Render it before the scroll view,
 * which it overlaps:
 *
 *     const scroll = useAppBarScroll();
 *     <AnimatedAppBar scroll={scroll} title="About" />
 *     <PageScrollView {...scroll.props}>...</PageScrollView>
 */
export function AnimatedAppBar({
  scroll,
  title,
  leading = <BackButton color="black" />,
  actions,
}: {
  scroll: Pick<PageScroll, 'offset'>;
  title: string;
  /** A view that replaces the back button. */
  leading?: ReactNode;
  actions?: ReactNode;
}) {
  const theme = useTheme();
  const { top } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const padding = AppPadding.horizontalPagePadding(window);
  const availableWidth = window.width - 2 * padding;
  const [widthLimit] = useState((availableWidth * 2) / 3);
  const [{ width: titleWidth, height: titleHeight }, setTitleSize] = useState(unmeasured);

  const { offset } = scroll;
  const collapsing = (from: number, to: number) =>
    offset.interpolate({
      inputRange: [0, collapseDistance],
      outputRange: [from, to],
      extrapolate: 'clamp',
    });
  const shadow = offset.interpolate({
    inputRange: [collapseDistance, collapseDistance + 0.5],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const scale = titleWidth > 0 ? Math.min(maxScale, availableWidth / titleWidth) : maxScale;
  const height = top + expandedHeight;

  return (
    <View style={[styles.space, { height, marginBottom: -height }]}>
      <Animated.View
        style={[styles.moving, { transform: [{ translateY: collapsing(0, -collapseDistance) }] }]}
      >
        <Animated.View style={[styles.shadow, { opacity: shadow }]} />
        <View style={[StyleSheet.absoluteFill, { backgroundColor: theme.colors.surface }]} />
        <Animated.View
          onLayout={(event) => setTitleSize(event.nativeEvent.layout)}
          style={[
            styles.title,
            {
              left: padding,
              maxWidth: widthLimit,
              transform: [
                { translateX: collapsing(0, (availableWidth - titleWidth) / 2) },
                // Centres the title in the collapsed bar, also if large text makes the title taller.
                { translateY: collapsing(0, titleBottom - (toolbarHeight - titleHeight) / 2) },
                { scale: collapsing(scale, 1) },
              ],
            },
          ]}
        >
          <AutoSizeText role="titleLarge" isTitle style={styles.titleText}>
            {title}
          </AutoSizeText>
        </Animated.View>
      </Animated.View>
      <View style={[styles.toolbar, { marginTop: top }]}>
        <View>{leading}</View>
        <View style={styles.actions}>{actions}</View>
      </View>
    </View>
  );
}

const unmeasured = { width: 0, height: toolbarHeight - 2 * titleBottom };

const styles = StyleSheet.create({
  space: { alignSelf: 'stretch', zIndex: 1, pointerEvents: 'box-none' },
  moving: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  shadow: { ...StyleSheet.absoluteFill, boxShadow: `0px 1px 2px ${argb(0x40000000)}` },
  title: { position: 'absolute', bottom: titleBottom, transformOrigin: 'left bottom' },
  titleText: { color: 'black' },
  toolbar: {
    height: toolbarHeight,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  actions: { flexDirection: 'row', alignItems: 'center' },
});
