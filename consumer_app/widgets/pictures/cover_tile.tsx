import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTapHighlight } from './tap_highlight';

/**
 * The frame that all covers share: what lies behind the picture shows in a band along the bottom, and badges
 * lie on top. Without an action the tile is no button.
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
  /** Says what the picture shows. With the texts of the badges it is the name of the button. */
  label?: string | undefined;
  pictureColor?: string;
  style?: StyleProp<ViewStyle>;
}) {
  const { touches, veil } = useTapHighlight();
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
    <Pressable role="button" onPress={onTap} {...touches} style={[styles.tile, style]}>
      {layers}
      {veil}
    </Pressable>
  );
}

const Badge = ({ side, children }: { side: 'leading' | 'trailing'; children: ReactNode }) => (
  <View style={[styles.badge, side === 'leading' ? styles.leading : styles.trailing]}>
    {children}
  </View>
);

// Both badges stand off their corner by a share of the room that they leave.
const fromSide = '7.5%';
const fromTop = '15%';

const styles = StyleSheet.create({
  tile: { width: '100%', height: '100%', borderRadius: 3, overflow: 'hidden' },
  // No higher than it must be, or its colour would shine through at the rounded corners.
  behind: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 12 },
  picture: { position: 'absolute', top: 0, left: 0, right: 0 },
  badge: { position: 'absolute', top: fromTop, pointerEvents: 'none' },
  leading: {
    left: fromSide,
    transform: [{ translateX: `-${fromSide}` }, { translateY: `-${fromTop}` }],
  },
  trailing: {
    right: fromSide,
    transform: [{ translateX: fromSide }, { translateY: `-${fromTop}` }],
  },
});
