import { View } from 'react-native';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { AppText } from '../../ui_library/text/app_text';

/** A reservation names what it is part of, and then its wine. */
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
