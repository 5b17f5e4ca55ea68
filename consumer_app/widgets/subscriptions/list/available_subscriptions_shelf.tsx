import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { AssortmentType } from '../../../model/product/assortment_type';
import type { SubscriptionsResponse } from '../../../model/subscription/subscriptions_response';
import { linkedRoutes } from '../../../routes/linked_routes';
import { AppPadding } from '../../../shared/app_padding';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { subscriptionListTexts as texts } from '../../../strings/uk/subscription_texts';
import { showReservable } from '../../reservation/show_reservable';
import { SnappingRow } from '../../ui_library/page/snapping_row';
import { AppText } from '../../ui_library/text/app_text';
import { NarrowTextBounds } from '../../ui_library/text/text_bounds';
import { AvailableSubscriptionCard, cardMargins } from './available_subscription_card';

interface Offer {
  readonly title: string;
  readonly invitation: string;
  /** The text for customers who already have this subscription. If not set, the card is hidden from them. */
  readonly more?: string;
  readonly picture: string;
  readonly open: () => void;
  readonly isSubscribed: boolean;
}

function offersFor(response: SubscriptionsResponse): Offer[] {
  const { activeStelvoSubscriptionList: reservations = [], activeSubscriptionList: others = [] } =
    response;
  const isCase = ({ subscriptionProductPricing }: (typeof others)[number]) =>
    subscriptionProductPricing?.caseProduct === true;
  const offers: Offer[] = [
    {
      ...texts.stelvo,
      picture: 'svo',
      open: () => showReservable(texts.stelvo.title, AssortmentType.SVO),
      isSubscribed: reservations.some((each) => !isCase(each)),
    },
    {
      ...texts.wineCellaro,
      picture: 'wine_cellaro',
      open: () => void rootNavigator.push(linkedRoutes.wineCellaro, {}),
      isSubscribed: others.some(({ isWineCellaro }) => isWineCellaro),
    },
    {
      ...texts.vellara,
      picture: 'vellara',
      open: () => void rootNavigator.push(linkedRoutes.vellara, {}),
      isSubscribed: others.some(({ isUkVellara }) => isUkVellara),
    },
    {
      ...texts.clubs,
      picture: 'case',
      open: () => showReservable(texts.clubs.title, AssortmentType.SVOCases),
      isSubscribed: others.some(isCase),
    },
  ];
  return offers.filter(({ isSubscribed, more }) => !isSubscribed || more !== undefined);
}

/**
 * Cards for the subscriptions that the customer can join. Customers without a subscription also get an introduction.
 */
export function AvailableSubscriptionsShelf({ response }: { response: SubscriptionsResponse }) {
  const window = useWindowDimensions();
  const inset = AppPadding.horizontalPagePadding(window);
  const cardWidth = Math.min(window.width * 0.8, 350);
  const textMargins = window.width - 2 * inset - cardWidth + cardMargins;
  const hasSubscriptions = response.runningSubscriptions.length > 0;
  return (
    <View style={styles.shelf}>
      <View style={[styles.texts, { paddingHorizontal: inset }]}>
        <AppText role="headlineMedium" isHeading>
          {hasSubscriptions ? texts.newWays : texts.title}
        </AppText>
        {!hasSubscriptions && <AppText>{texts.none}</AppText>}
      </View>
      <NarrowTextBounds margins={textMargins}>
        <SnappingRow itemWidth={cardWidth} inset={inset}>
          {offersFor(response).map(
            ({ invitation, isSubscribed, more = '', open, picture, title }) => (
              <AvailableSubscriptionCard
                key={title}
                subscriptionTitle={title}
                description={isSubscribed ? more : invitation}
                imagePath={`images/content-images/my-subs/cards/${picture}.jpg`}
                onLearnMore={open}
              />
            ),
          )}
        </SnappingRow>
      </NarrowTextBounds>
    </View>
  );
}

const styles = StyleSheet.create({ shelf: { gap: 16 }, texts: { gap: 8 } });
