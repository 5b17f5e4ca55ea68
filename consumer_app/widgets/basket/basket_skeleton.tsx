import { View } from 'react-native';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';

const lines = Array.from({ length: 9 }, (_, index) => index);

export const BasketSkeleton = () => (
  <CustomShimmer
    builder={() => (
      <View>
        <ShimmerContainer height={150} verticalMargin={24} />
        {lines.map((line) => (
          <ShimmerContainer key={line} height={100} verticalMargin={8} />
        ))}
      </View>
    )}
  />
);
