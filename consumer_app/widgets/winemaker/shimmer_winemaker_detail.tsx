import { StyleSheet, View } from 'react-native';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import {
  ShimmerBox,
  ShimmerCircle,
  ShimmerTextHeader,
  ShimmerTextLine,
} from '../shimmer/shimmer_shapes';

const rows = [0, 1, 2];

export const ShimmerWinemakerDetail = () => (
  <CustomShimmer
    builder={() => (
      <View style={styles.column}>
        <ShimmerTextLine />
        <ShimmerTextHeader />
        <ShimmerTextLine />
        {rows.map((row) => (
          <View key={row} style={styles.row}>
            <ShimmerCircle diameter={15} />
            <ShimmerTextLine />
          </View>
        ))}
        <ShimmerBox />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  column: { gap: 8, paddingTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
