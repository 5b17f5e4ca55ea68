import { StyleSheet, View } from 'react-native';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { CustomShimmer } from '../../shimmer/custom_shimmer';
import { ShimmerContainer } from '../../shimmer/shimmer_shapes';

const rows = ['address', 'card', 'bottles', 'frequency'];

/** The skeleton of a subscription's settings. */
export const SubscriptionDetailsShimmerTable = ({
  customerSubscription,
}: {
  customerSubscription: CustomerSubscription | undefined;
}) => (
  <CustomShimmer
    builder={() => (
      <View style={styles.table}>
        {[...rows, ...(customerSubscription?.isWineCellaro ? ['priceRange'] : [])].map((row) => (
          <ShimmerContainer key={row} height={20} />
        ))}
      </View>
    )}
  />
);

const styles = StyleSheet.create({ table: { gap: 16 } });
