import { StyleSheet, View } from 'react-native';
import { subscriptionPageTexts } from '../../../strings/uk/subscription_texts';
import { editSetting } from '../panels/edit_setting';
import { DetailRow } from './detail_row';
import { settingsOf } from './settings';
import type { SubscriptionDetails } from './settings';

/** The settings of a subscription, with links to change those that can be changed now. */
export const SubscriptionDetailsTable = (details: SubscriptionDetails) => (
  <View style={styles.table}>
    {settingsOf(details).map(({ name, value = '', editPanelFor }) => (
      <DetailRow
        key={name}
        label={subscriptionPageTexts[name]}
        value={value}
        onEdit={editPanelFor && (() => void editSetting(editPanelFor, details.winesResponse))}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ table: { gap: 16 } });
