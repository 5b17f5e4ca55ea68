import { StyleSheet, View } from 'react-native';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { useSmallCover } from './use_small_cover';
import { PaddedElement } from '../ui_library/page/padded_element';

/** The skeleton of a `Shelf`. */
export const ShimmerShelf = () => (
  <CustomShimmer
    builder={() => (
      <View style={styles.page}>
        <ShimmerContainer height={250} />
        <ShimmerContainer height={25} />
      </View>
    )}
  />
);

const blocks = [...Array(10).keys()];

/** The skeleton of a `SmallProductShelf`. */
export function ShimmerSmallShelf() {
  const cover = useSmallCover();
  return (
    <CustomShimmer
      builder={() => (
        <PaddedElement style={styles.row}>
          {blocks.map((block) => (
            <View key={block} style={styles.item}>
              <ShimmerContainer {...cover} />
              <ShimmerContainer height={13} />
              <ShimmerContainer height={13} width="60%" />
            </View>
          ))}
        </PaddedElement>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { gap: 8 },
  row: { flexDirection: 'row', gap: 16, overflow: 'hidden' },
  item: { gap: 8 },
});
