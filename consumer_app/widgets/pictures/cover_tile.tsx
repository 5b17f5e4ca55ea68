import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTapHighlight } from './use_tap_highlight';

/**
 * The frame for the picture of a product, a case, a winemaker or a group. With `hasBand`, the content of `behind` is
 * visible as a band below the picture. The frame is only a button if `onTap` is set.
 */
export function CoverTile({
  behind,
  hasBand,
  picture,
  leadingBadge,
  trailingBadge,
  onTap,
  label,
  pictureColor,
  style,
}: {
  behind?: ReactNode;
  hasBand: boolean;
  picture: ReactNode;
  leadingBadge?: ReactNode;
  trailingBadge?: ReactNode;
  onTap?: (() => void) | undefined;
  /** Describes the picture. Together with the texts of the badges, this is the button's name for screen readers. */
  label?: string | undefined;
  pictureColor?: string;
  style?: StyleProp<ViewStyle>;
}) {
  const { pressHandlers, overlay } = useTapHighlight();
  const layers = (
    <>
      <View style={styles.behind}>{behind}</View>
      <View
        {...(label !== undefined && { role: 'img', 'aria-label': label })}
        style={[styles.picture, { bottom: hasBand ? 8 : 0, backgroundColor: pictureColor }]}
      >
        {picture}
      </View>
      {leadingBadge && <Badge side="leading">{leadingBadge}</Badge>}
      {trailingBadge && <Badge side="trailing">{trailingBadge}</Badge>}
    </>
  );
  if (!onTap) return <View style={[styles.tile, style]}>{layers}</View>;
  return (
    <Pressable role="button" onPress={onTap} {...pressHandlers} style={[styles.tile, style]}>
      {layers}
      {overlay}
    </Pressable>
  );
}

const Badge = ({ side, children }: { side: 'leading' | 'trailing'; children: ReactNode }) => (
  <View style={[styles.badge, side === 'leading' ? styles.leading : styles.trailing]}>
    {children}
  </View>
);

// A badge's distance from the side and the top of the cover, in percent of the free space. 50% would centre the badge.
const sideOffset = '7.5%';
const topOffset = '15%';

const styles = StyleSheet.create({
  tile: { width: '100%', height: '100%', borderRadius: 3, overflow: 'hidden' },
  // The band below the picture. If it were as high as the tile, its colour would show at the picture's rounded corners.
  behind: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 12 },
  picture: { position: 'absolute', top: 0, left: 0, right: 0 },
  badge: { position: 'absolute', top: topOffset, pointerEvents: 'none' },
  leading: {
    left: sideOffset,
    transform: [{ translateX: `-${sideOffset}` }, { translateY: `-${topOffset}` }],
  },
  trailing: {
    right: sideOffset,
    transform: [{ translateX: sideOffset }, { translateY: `-${topOffset}` }],
  },
});
