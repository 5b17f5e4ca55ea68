import { createContext, useContext } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { WineStyleBreakdown } from '../../model/product/wine_style_breakdown';
import { AppColors, argb } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { CoverImage } from '../pictures/cover_image';
import { StylesIndicator } from '../pictures/styles_indicator';

const bandHeight = 8;

export function DetailHeader({
  imageUrl,
  badge,
  tag,
  wineStyles = [],
  fit,
}: {
  imageUrl: string;
  /** Shown at the top right of the picture. */
  badge?: ReactNode;
  /** Shown at the bottom left of the picture. */
  tag?: ReactNode;
  /** Shown as a band of colours below the picture. */
  wineStyles?: readonly WineStyleBreakdown[];
  fit: 'cover' | 'contain';
}) {
  const { top } = useSafeAreaInsets();
  const left = useHorizontalPagePadding();
  const hasBand = wineStyles.some(({ style }) => AppColors.colorByStyle[style] !== undefined);
  return (
    <View style={StyleSheet.absoluteFill}>
      {wineStyles.length > 0 && <StylesIndicator styles={wineStyles} />}
      <View style={[styles.picture, { bottom: hasBand ? bandHeight : 0 }]}>
        <CoverImage url={imageUrl} fit={fit} />
      </View>
      <HeaderScrim />
      {badge !== undefined && <View style={[styles.badge, { top: top + 16 }]}>{badge}</View>}
      {tag !== undefined && <View style={[styles.tag, { left }]}>{tag}</View>}
    </View>
  );
}

/** The scroll offset of the page that contains the header. */
export const HeaderOffset = createContext(new Animated.Value(0));

/**
 * A dark gradient that keeps the white icons of the title bar readable on any picture. Stays at the top while the
 * picture scrolls.
 */
export function HeaderScrim() {
  const translateY = useContext(HeaderOffset).interpolate({
    inputRange: [0, 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return <Animated.View style={[styles.scrim, { transform: [{ translateY }] }]} />;
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: 'white' },
  scrim: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 128,
    backgroundImage: `linear-gradient(${argb(0x66000000)}, ${argb(0x00000000)})`,
    pointerEvents: 'none',
  },
  badge: { position: 'absolute', right: 16 },
  tag: { position: 'absolute', bottom: 24, width: 150, height: 30 },
});
