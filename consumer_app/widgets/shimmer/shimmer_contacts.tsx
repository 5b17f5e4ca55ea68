import { StyleSheet, View } from 'react-native';
import { CustomShimmer } from './custom_shimmer';
import { ShimmerCircle, ShimmerTextLine } from './shimmer_shapes';

/** The skeleton of a list of people. */
export const ShimmerContacts = ({ count = 5 }: { count?: number }) => (
  <CustomShimmer
    builder={() =>
      Array.from({ length: count }, (_, index) => (
        <View key={index} style={styles.person}>
          <ShimmerCircle diameter={40} />
          <ShimmerTextLine />
        </View>
      ))
    }
  />
);

const styles = StyleSheet.create({
  person: { height: 64, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
