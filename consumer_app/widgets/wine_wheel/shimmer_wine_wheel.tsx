import { View } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerCircle } from '../shimmer/shimmer_shapes';

export function ShimmerWineWheel() {
  const marginHorizontal = useHorizontalPagePadding();
  return (
    <View style={{ marginHorizontal, marginVertical: 16, alignItems: 'center' }}>
      <CustomShimmer builder={() => <ShimmerCircle diameter={340} />} />
    </View>
  );
}
