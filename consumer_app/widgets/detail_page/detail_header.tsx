import { createContext, useContext } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { WineStyleBreakdown } from '../../model/product/wine_style_breakdown';
import { AppColors, argb } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/page_padding';
import { CoverImage } from '../pictures/cover_image';
import { StylesIndicator } from '../pictures/styles_indicator';

const bandHeight = 8;

/** The picture at the top of a detail page. */
export function DetailHeader({
  imageUrl,
  badge,
  tag,
  wineStyles = [],
  fit,
}: {
  imageUrl: string;
  /** At the top right. */
  badge?: ReactNode;
  /** At the bottom left. */
  tag?: ReactNode;
  /** Their colours make a band below the picture. */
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
        <CoverImage address={imageUrl} fit={fit} />
      </View>
      <HeaderShade />
      {badge !== undefined && <View style={[styles.badge, { top: top + 16 }]}>{badge}</View>}
      {tag !== undefined && <View style={[styles.tag, { left }]}>{tag}</View>}
    </View>
  );
}

/** How far the page is scrolled that the header belongs to. */
export const HeaderOffset = createContext(new Animated.Value(0));

/** Keeps the white icons of the bar readable on any picture, also while the picture scrolls away below them. */
export function HeaderShade() {
  const translateY = useContext(HeaderOffset).interpolate({
    inputRange: [0, 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return <Animated.View style={[styles.shade, { transform: [{ translateY }] }]} />;
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: 'white' },
  shade: {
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
