import { StyleSheet, View } from 'react-native';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { brandBlue } from '../../../shared/app_colors';
import { AppText } from '../../ui_library/text/app_text';
import { caseStatus } from './case_status';

export function SubscriptionDetailStatusCommentary({
  customerSubscription,
  winesResponse,
}: {
  customerSubscription: CustomerSubscription;
  winesResponse: SubscriptionWinesResponse | undefined;
}) {
  const { description, title } = caseStatus(customerSubscription, winesResponse);
  return (
    <View style={styles.commentary}>
      <AppText role="headlineMedium" isHeading style={styles.title}>
        {title}
      </AppText>
      {description !== undefined && <AppText>{description}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({ commentary: { gap: 8 }, title: { color: brandBlue } });
