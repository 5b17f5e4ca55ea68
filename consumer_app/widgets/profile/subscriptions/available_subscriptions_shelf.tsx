import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { SubscriptionsResponse } from '../../../model/subscription/subscriptions_response';
import { coreRoutes } from '../../../routes/core_routes';
import { AppPadding } from '../../../shared/app_padding';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { subscriptionListTexts as texts } from '../../../strings/uk/subscription_texts';
import { SnappingRow } from '../../ui_library/page/snapping_row';
import { AppText } from '../../ui_library/text/app_text';
import { AvailableSubscriptionCard } from './available_subscription_card';

const learnMore = () => void rootNavigator.push(coreRoutes.notAvailable, {});

/** What there is to subscribe to, without what the customer can have only once and has. */
function offersFor(response: SubscriptionsResponse) {
  const { activeStelvoSubscriptionList: reservations = [], activeSubscriptionList: others = [] } =
    response;
  const isCase = ({ subscriptionProductPricing }: (typeof others)[number]) =>
    subscriptionProductPricing?.caseProduct === true;
  const { clubs, stelvo, vellara, wineCellaro } = texts;
  const hasStelvo = reservations.some((each) => !isCase(each));
  return [
    { ...stelvo, description: hasStelvo ? stelvo.more : stelvo.invitation, picture: 'svo' },
    ...(others.some(({ isWineCellaro }) => isWineCellaro)
      ? []
      : [{ ...wineCellaro, description: wineCellaro.invitation, picture: 'wine_cellaro' }]),
    ...(others.some(({ isUkVellara }) => isUkVellara)
      ? []
      : [{ ...vellara, description: vellara.invitation, picture: 'vellara' }]),
    { ...clubs, description: others.some(isCase) ? clubs.more : clubs.invitation, picture: 'case' },
  ];
}

/** Cards to swipe through, above all for customers who have no subscription yet. */
export function AvailableSubscriptionsShelf({ response }: { response: SubscriptionsResponse }) {
  const window = useWindowDimensions();
  const inset = AppPadding.horizontalPagePadding(window);
  const hasSubscriptions = response.runningSubscriptions.length > 0;
  return (
    <View style={styles.shelf}>
      <View style={[styles.texts, { paddingHorizontal: inset }]}>
        <AppText role="headlineMedium" isTitle={!hasSubscriptions} isHeading>
          {hasSubscriptions ? texts.newWays : texts.title}
        </AppText>
        {!hasSubscriptions && <AppText>{texts.none}</AppText>}
      </View>
      <SnappingRow itemWidth={Math.min(window.width * 0.8, 350)} inset={inset}>
        {offersFor(response).map(({ description, picture, title }) => (
          <AvailableSubscriptionCard
            key={title}
            subscriptionTitle={title}
            description={description}
            imagePath={`images/content-images/my-subs/cards/${picture}.jpg`}
            onLearnMore={learnMore}
          />
        ))}
      </SnappingRow>
    </View>
  );
}

const styles = StyleSheet.create({ shelf: { gap: 16 }, texts: { gap: 8 } });
