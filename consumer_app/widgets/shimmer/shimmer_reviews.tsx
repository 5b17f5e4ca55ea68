import { StyleSheet, View } from 'react-native';
import { CustomShimmer } from './custom_shimmer';
import { ShimmerBox, ShimmerCircle, ShimmerContainer, ShimmerTextLine } from './shimmer_shapes';

/** The skeleton of `count` posts. */
export const ShimmerReviews = ({ count }: { count: number }) => (
  <CustomShimmer
    builder={() =>
      Array.from({ length: count }, (_, index) => (
        <View key={index} style={styles.post}>
          <View style={styles.row}>
            <ShimmerCircle diameter={32} />
            <View>
              <ShimmerTextLine />
              <ShimmerTextLine />
            </View>
          </View>
          <View style={styles.gap} />
          <ShimmerTextLine />
          <View style={styles.gap} />
          <ShimmerContainer height={24} width="33%" />
          <View style={styles.gap} />
          <ShimmerContainer height={32} />
        </View>
      ))
    }
  />
);

/** The skeleton of a group's page: the text field for a new post, and a post below it. */
export const ShimmerComment = () => (
  <CustomShimmer
    builder={() => (
      <View style={styles.comment}>
        <ShimmerContainer height={50} />
        <View style={styles.row}>
          <ShimmerCircle diameter={36} />
          <ShimmerTextLine />
        </View>
        <ShimmerBox />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  post: { paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  gap: { height: 8 },
  comment: { gap: 8, paddingTop: 16 },
});
