import { useState } from 'react';
import type { ComponentProps } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerCircle } from '../shimmer/shimmer_shapes';
import { radius, wheelWidth } from './wheel_geometry';
import { WineWheel } from './wine_wheel';

const margin = 32;

const fittedSize = (availableWidth: number) =>
  Math.min(1, (availableWidth - 2 * margin) / wheelWidth);

/** Returns the scale at which a wheel fits the width of a page. */
const useFittedSize = () =>
  fittedSize(useWindowDimensions().width - 2 * useHorizontalPagePadding());

/** A wine wheel in its full size, or smaller if there isn't enough space. */
export function FittedWineWheel(wheel: Omit<ComponentProps<typeof WineWheel>, 'size'>) {
  const [size, setSize] = useState(useFittedSize());
  return (
    <View
      style={styles.middle}
      onLayout={(event) => setSize(fittedSize(event.nativeEvent.layout.width))}
    >
      <WineWheel {...wheel} size={size} />
    </View>
  );
}

/** The skeleton of a `FittedWineWheel`, which takes up the same space. */
export function FittedWineWheelSkeleton() {
  const width = wheelWidth * useFittedSize();
  return (
    <CustomShimmer
      builder={() => (
        <View style={[styles.middle, { height: width }]}>
          <ShimmerCircle diameter={(2 * radius.outer * width) / wheelWidth} />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
