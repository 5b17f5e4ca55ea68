import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { successGreen } from '../../shared/app_colors';
import { AssetPicture } from '../icons/asset_picture';
import { Linkify } from '../linkify/linkify_text';

/** One point of a list of good reasons. */
export function TickPoint({
  text,
  showTick = true,
  assetName = 'images/tick.svg',
  bullet,
  color = successGreen,
  size = 18,
  topPadding = 0,
}: {
  text: string;
  showTick?: boolean;
  assetName?: string;
  /** Takes the place of the picture. */
  bullet?: ReactNode;
  color?: string;
  size?: number;
  topPadding?: number;
}) {
  return (
    <View style={styles.point}>
      {showTick && (
        <View aria-hidden style={{ paddingTop: topPadding }}>
          {bullet ?? <AssetPicture path={assetName} height={size} color={color} />}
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
