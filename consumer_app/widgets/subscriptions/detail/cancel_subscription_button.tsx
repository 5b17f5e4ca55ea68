import { StyleSheet, View } from 'react-native';
import { coreRoutes } from '../../../routes/core_routes';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { subscriptionPageTexts } from '../../../strings/uk/subscription_texts';
import { trackedTap } from '../../ui_library/buttons/tracked_tap';
import { TextLink } from '../../ui_library/text/text_link';

export const CancelSubscriptionButton = ({
  subscription,
}: {
  subscription: string | undefined;
}) => (
  <View style={styles.centre}>
    <TextLink
      text={subscriptionPageTexts.cancel}
      onTap={trackedTap(
        {
          eventName: 'cancel_subscription_tap',
          eventProperties: () => ({ subscription }),
        },
        () => void rootNavigator.push(coreRoutes.notAvailable, {}),
      )}
    />
  </View>
);

const styles = StyleSheet.create({ centre: { alignItems: 'center' } });
