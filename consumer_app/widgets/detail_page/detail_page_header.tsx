import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { AppText } from '../ui_library/text/app_text';
import { BackButton } from '../ui_library/page/custom_app_bar';
import { animateTo } from '../ui_library/motion/motion';
import { SurroundingStyle } from '../ui_library/text/surrounding_style';
import { useIsScrolledPast } from './use_is_scrolled_past';

const barHeight = 56;
const collapsedIcons = argb(0x8a000000);

/**
 * A transparent title bar on top of the picture. Turns white and shows the title once the picture has scrolled away.
 */
export function DetailPageHeader({
  offset,
  title,
  expandedHeight,
  actions,
}: {
  offset: Animated.Value;
  title?: string | undefined;
  expandedHeight: number;
  actions?: ReactNode;
}) {
  const { top } = useSafeAreaInsets();
  const paddingRight = useHorizontalPagePadding();
  const collapseDistance = expandedHeight - barHeight;
  const isCollapsed = useIsScrolledPast(offset, () => collapseDistance);
  const [titleOpacity] = useState(() => new Animated.Value(0));
  useEffect(
    () => animateTo(titleOpacity, isCollapsed ? 1 : 0, 300).start(),
    [titleOpacity, isCollapsed],
  );

  const color = isCollapsed ? collapsedIcons : 'white';
  // The bar turns white only after its icons have turned dark: on white, white icons would be invisible.
  const backgroundOpacity = offset.interpolate({
    inputRange: [collapseDistance, collapseDistance + 8],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return (
    <View style={[styles.bar, { height: top + barHeight, paddingTop: top }]}>
      <StatusBar barStyle={isCollapsed ? 'dark-content' : 'light-content'} />
      <Animated.View style={[styles.background, { opacity: backgroundOpacity }]} />
      <BackButton color={color} />
      <Animated.View
        aria-hidden={!isCollapsed}
        style={[styles.title, { paddingRight, opacity: titleOpacity }]}
      >
        {title !== undefined && (
          <AppText role="titleMedium" numberOfLines={1} style={styles.titleText}>
            {title}
          </AppText>
        )}
      </Animated.View>
      <SurroundingStyle value={{ color }}>{actions}</SurroundingStyle>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    pointerEvents: 'box-none',
  },
  background: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'white',
    boxShadow: `0px 1px 3px ${argb(0x3d000000)}`,
    pointerEvents: 'none',
  },
  title: { flex: 1, pointerEvents: 'none' },
  titleText: { textAlign: 'center' },
});
