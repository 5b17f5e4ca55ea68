import { StyleSheet, View } from 'react-native';
import { argb, successGreen } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { AppText } from '../ui_library/text/app_text';

interface Point {
  readonly title?: string;
  readonly text: string;
}

interface Bullet {
  readonly name: IconName;
  readonly size: number;
  readonly color: string;
}

/** A list of texts, with icons as bullets. */
const Points = ({ points, bullet }: { points: readonly Point[]; bullet: Bullet }) => (
  <View style={styles.points}>
    {points.map(({ text, title }) => (
      <View key={text} style={styles.point}>
        <AppIcon {...bullet} />
        <View style={styles.texts}>
          {title !== undefined && <AppText role="titleSmall">{title}</AppText>}
          <AppText>{text}</AppText>
        </View>
      </View>
    ))}
  </View>
);

const tick: Bullet = { name: 'tick', size: 27, color: successGreen };
const lamp: Bullet = { name: 'cellaroLamp', size: 32, color: argb(0xffffd800) };

export const TickPoints = ({ points }: { points: readonly Point[] }) => (
  <Points points={points} bullet={tick} />
);

export const LampPoints = ({ points }: { points: readonly Point[] }) => (
  <Points points={points} bullet={lamp} />
);

const styles = StyleSheet.create({
  points: { gap: 16 },
  point: { flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 4 },
});
