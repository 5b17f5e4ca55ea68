import { StyleSheet, View } from 'react-native';
import type { SubscriptionBloc } from '../../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { useIsTablet } from '../../../shared/theme_context';
import { subscriptionListTexts as texts } from '../../../strings/uk/subscription_texts';
import { AppText } from '../../ui_library/text/app_text';
import { SubscriptionCard } from './subscription_card';

/** A card for each running subscription. Tablets show two per row. */
export function SubscriptionsList({
  subscriptions,
  nextCases,
}: {
  subscriptions: readonly CustomerSubscription[];
  nextCases: SubscriptionBloc['subscriptionWinesCache'];
}) {
  const isTablet = useIsTablet();
  return (
    <View style={styles.list}>
      <AppText role="displayMedium" isHeading>
        {texts.title}
      </AppText>
      <AppText>{texts.introduction}</AppText>
      <View style={styles.cards}>
        {subscriptions.map((listed, index) => {
          const nextCase = nextCases.get(listed.id ?? NaN);
          const subscription = nextCase?.customerSubscription ?? listed;
          return (
            <View key={listed.id ?? index} style={isTablet ? styles.half : styles.whole}>
              <SubscriptionCard subscription={subscription} nextCase={nextCase} />
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -12, rowGap: 24 },
  half: { width: '50%', paddingHorizontal: 12 },
  whole: { width: '100%', paddingHorizontal: 12 },
});
