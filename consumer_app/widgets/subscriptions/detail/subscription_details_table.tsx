import { StyleSheet, View } from 'react-native';
import { coreRoutes } from '../../../routes/core_routes';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { subscriptionPageTexts } from '../../../strings/uk/subscription_texts';
import { DetailRow } from './detail_row';
import { settingsOf } from './settings';
import type { Subscribed } from './settings';

/** The settings of a subscription, each with the way to change it. */
export const SubscriptionDetailsTable = (subscribed: Subscribed) => (
  <View style={styles.table}>
    {settingsOf(subscribed).map(({ name, value = '', wayToEdit }) => (
      <DetailRow
        key={name}
        label={subscriptionPageTexts[name]}
        value={value}
        onEdit={wayToEdit ? () => void rootNavigator.push(coreRoutes.notAvailable, {}) : undefined}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ table: { gap: 16 } });
