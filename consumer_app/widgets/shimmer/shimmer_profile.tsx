import { StyleSheet, View } from 'react-native';
import { CustomShimmer } from './custom_shimmer';
import { ShimmerBox, ShimmerCircle, ShimmerTextLine } from './shimmer_shapes';

export const ShimmerProfile = () => (
  <CustomShimmer
    builder={() => (
      <>
        <View style={styles.person}>
          <ShimmerCircle diameter={36} />
          <ShimmerTextLine />
        </View>
        <ShimmerTextLine />
        <ShimmerBox />
      </>
    )}
  />
);

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 24 },
});
