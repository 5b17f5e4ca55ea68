import { View } from 'react-native';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { AppText } from '../../ui_library/text/app_text';

/** The title of a subscription's page. For a reservation, also names the reserved wine. */
export function SubscriptionDetailTitle({
  customerSubscription: { friendlySubscriptionName, isStelvo, mobileProduct, subscriptionName },
}: {
  customerSubscription: CustomerSubscription;
}) {
  const wine = isStelvo ? mobileProduct?.familyName : undefined;
  return (
    <View>
      <AppText role="displayMedium" isTitle>
        {isStelvo ? subscriptionName : friendlySubscriptionName}
      </AppText>
      {wine !== undefined && <AppText role="headlineMedium">{wine}</AppText>}
    </View>
  );
}
