import { useContext } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { DimensionValue } from 'react-native';
import { argb, placeholderGrey } from '../../shared/app_colors';
import { ShimmerContext } from './custom_shimmer';

/** A rectangle, which is grey in the skeleton of a `CustomShimmer`, and white elsewhere. */
export function ShimmerContainer({
  height,
  width,
  verticalMargin = 0,
  horizontalMargin = 0,
  borderRadius = 3,
  children,
}: {
  height?: number;
  width?: DimensionValue;
  verticalMargin?: number;
  horizontalMargin?: number;
  borderRadius?: number;
  children?: ReactNode;
}) {
  const isInSkeleton = useContext(ShimmerContext);
  return (
    <View
      style={[
        styles.block,
        isInSkeleton && styles.shining,
        {
          height,
          width,
          borderRadius,
          marginVertical: verticalMargin,
          marginHorizontal: horizontalMargin,
        },
      ]}
    >
      {children}
    </View>
  );
}

const withSpaceBelow = (shape: ReactNode) => <View style={styles.spaceBelow}>{shape}</View>;

export function ShimmerBox() {
  return withSpaceBelow(<ShimmerContainer height={useWindowDimensions().height * 0.25} />);
}

export function ShimmerCircle({ diameter }: { diameter: number }) {
  return withSpaceBelow(
    <ShimmerContainer height={diameter} width={diameter} borderRadius={diameter / 2} />,
  );
}

export function ShimmerTextLine() {
  return withSpaceBelow(<ShimmerContainer height={15} width={useWindowDimensions().width / 2} />);
}

export function ShimmerTextHeader() {
  return withSpaceBelow(<ShimmerContainer height={30} width={useWindowDimensions().width / 2} />);
}

const styles = StyleSheet.create({
  block: { backgroundColor: argb(0xffffffff), overflow: 'hidden' },
  shining: { backgroundColor: placeholderGrey },
  spaceBelow: { marginBottom: 8 },
});
