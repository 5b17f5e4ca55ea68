import { StyleSheet, View } from 'react-native';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { subscriptionRoutes } from '../../../routes/subscription_routes';
import { ImageService } from '../../../services/image_service';
import { strings } from '../../../services/string_service';
import { argb, textGrey } from '../../../shared/app_colors';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { sharedSubscriptionTexts } from '../../../strings/uk/shared_subscription_texts';
import { fillCount } from '../../../shared/fill';
import { CoverImage } from '../../pictures/cover_image';
import { CardColumn } from '../../product_cards/card_layout';
import { ItemCard } from '../../product_cards/item_card';
import { ButtonSize, ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { AppText } from '../../ui_library/text/app_text';
import { useHasLargeText } from '../../ui_library/text/text_bounds';
import { subscriptionProperties } from './subscription_properties';

const eventName = 'open_subscription_detail_page';

/** A running subscription. Shows the date of its next case once that has loaded. */
export function SubscriptionCard({
  subscription,
  nextCase,
}: {
  subscription: CustomerSubscription;
  nextCase: SubscriptionWinesResponse | undefined;
}) {
  const { friendlySubscriptionName: name, quantity, subscriptionProductPricing } = subscription;
  const count = subscriptionProductPricing?.subscriptionProductMetadata?.bottleQuantity ?? quantity;
  const bottles =
    count === undefined ? undefined : fillCount(sharedSubscriptionTexts.bottles, count);
  const date = nextCase?.friendlyNextCaseText;
  const eventProperties = () => subscriptionProperties(subscription);
  const open = () =>
    void rootNavigator.push(subscriptionRoutes.subscription, {
      customerSubscription: subscription,
    });

  return (
    <ItemCard
      label={[name, bottles].filter(Boolean).join(', ')}
      onTap={open}
      eventName={eventName}
      eventProperties={eventProperties}
      cover={<Cover picture={pictureOf(subscription)} bottles={bottles} />}
      actions={
        <CardColumn
          texts={
            <>
              {name !== undefined && (
                <AppText role="headlineMedium" numberOfLines={4}>
                  {name}
                </AppText>
              )}
              {date !== undefined && (
                <AppText numberOfLines={3} style={styles.date}>
                  {date}
                </AppText>
              )}
            </>
          }
          bottomRow={
            <CustomButton
              type={ButtonType.primary}
              size={ButtonSize.small}
              eventName={eventName}
              eventProperties={eventProperties}
              onPressed={open}
              accessibilityLabel={`${strings.shared.view} ${name ?? ''}`}
              style={styles.button}
            >
              {strings.shared.view}
            </CustomButton>
          }
        />
      }
    />
  );
}

function pictureOf({ isUkVellara, isWineCellaro, mobileProduct }: CustomerSubscription) {
  const images = ImageService.instance();
  const card = (name: string) =>
    images.contentImage(`images/content-images/my-subs/cards/${name}.jpg`);
  if (isUkVellara) return card('vellara');
  if (isWineCellaro) return card('wine_cellaro');
  return mobileProduct?.urlString && images.productBackground(mobileProduct.urlString);
}

function Cover({ picture, bottles }: { picture: string | undefined; bottles: string | undefined }) {
  const isStacked = useHasLargeText();
  return (
    <View style={styles.cover}>
      <View style={[styles.picture, !isStacked && styles.besideTexts]}>
        {picture ? <CoverImage url={picture} greyPlaceholder /> : null}
      </View>
      {bottles !== undefined && (
        <View style={styles.band}>
          <AppText role="labelSmall" style={styles.bottles}>
            {bottles}
          </AppText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  date: { color: textGrey },
  button: { alignSelf: 'flex-end', marginTop: 8 },
  cover: { flexGrow: 1, borderRadius: 3, overflow: 'hidden' },
  picture: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  besideTexts: { flexBasis: 'auto', aspectRatio: 3 / 2 },
  band: { paddingVertical: 4, paddingHorizontal: 8, backgroundColor: argb(0xff666666) },
  bottles: { color: 'white' },
});
