import { StyleSheet, View } from 'react-native';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerCircle, ShimmerContainer, ShimmerTextLine } from '../shimmer/shimmer_shapes';
import { Separator } from '../ui_library/rows/separator';

/** The skeleton for the page of a product that is not a wine. */
export const ShimmerOtherProductDetail = () => (
  <CustomShimmer
    builder={() => (
      <View style={styles.column}>
        <ShimmerContainer height={50} />
        <View style={styles.row}>
          <ShimmerCircle diameter={36} />
          <ShimmerTextLine />
        </View>
        <ShimmerContainer height={100} />
        <Separator />
        <View style={styles.row}>
          <View style={styles.half}>
            <ShimmerContainer height={50} />
          </View>
          <View style={styles.half}>
            <ShimmerContainer height={50} />
          </View>
        </View>
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  column: { gap: 8, paddingTop: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  half: { flex: 1 },
});
