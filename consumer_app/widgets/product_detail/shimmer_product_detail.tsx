import { View } from 'react-native';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerCircle, ShimmerContainer, ShimmerTextLine } from '../shimmer/shimmer_shapes';
import { Separator } from '../ui_library/rows/separator';

/** The skeleton for the content of a detail page, such as a wine's or a case's. */
export const ShimmerProductDetail = () => (
  <CustomShimmer
    builder={() => (
      <View style={{ gap: 16, paddingTop: 24 }}>
        <ShimmerContainer height={50} />
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
          <ShimmerCircle diameter={36} />
          <ShimmerTextLine />
        </View>
        <ShimmerContainer height={100} />
        <Separator />
        <ShimmerTextLine />
        <ShimmerContainer height={150} />
      </View>
    )}
  />
);
