import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { successGreen } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { Linkify } from '../linkify/linkify_text';

/** A list item with a tick, another icon or a custom bullet. */
export function TickPoint({
  text,
  showTick = true,
  icon = 'tick',
  bullet,
  color = successGreen,
  size = 18,
  topPadding = 0,
}: {
  text: string;
  showTick?: boolean;
  icon?: IconName;
  /** Replaces the icon. */
  bullet?: ReactNode;
  color?: string;
  size?: number;
  topPadding?: number;
}) {
  return (
    <View style={styles.point}>
      {showTick && (
        <View aria-hidden style={{ paddingTop: topPadding }}>
          {bullet ?? <AppIcon name={icon} size={size} color={color} />}
        </View>
      )}
      <Linkify text={text} style={styles.text} />
    </View>
  );
}

const styles = StyleSheet.create({
  point: { flexDirection: 'row', gap: 16 },
  text: { flex: 1 },
});
