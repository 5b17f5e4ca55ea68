import { StyleSheet, View } from 'react-native';
import { ImageService } from '../../../services/image_service';
import { strings } from '../../../services/string_service';
import { separatorGrey } from '../../../shared/app_colors';
import { subscriptionListTexts } from '../../../strings/uk/subscription_texts';
import { fill } from '../../../shared/fill';
import { CoverImage } from '../../pictures/cover_image';
import { TouchOnlyPressable } from '../../ui_library/buttons/touch_only_pressable';
import { ButtonSize, ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { trackedTap } from '../../ui_library/buttons/tracked_tap';
import { AppText } from '../../ui_library/text/app_text';

const padding = 16;

/** The horizontal padding of a card, plus the gap to the next card. */
export const cardMargins = 3 * padding;

/** A subscription that the customer can join. The whole card reacts to touches, and screen readers use its button. */
export function AvailableSubscriptionCard({
  subscriptionTitle,
  description,
  imagePath,
  onLearnMore,
}: {
  subscriptionTitle: string;
  description: string;
  imagePath: string;
  onLearnMore: () => void;
}) {
  const event = {
    eventName: 'view_available_subscription',
    eventProperties: () => ({ subscription_title: subscriptionTitle }),
  };
  return (
    <TouchOnlyPressable onPress={trackedTap(event, onLearnMore)} style={styles.card}>
      <View style={styles.picture}>
        <CoverImage url={ImageService.instance().contentImage(imagePath)} />
      </View>
      <View style={styles.texts}>
        <AppText role="headlineMedium">{subscriptionTitle}</AppText>
        <AppText>{description}</AppText>
      </View>
      <View style={styles.foot}>
        <CustomButton
          {...event}
          type={ButtonType.primary}
          size={ButtonSize.smallest}
          onPressed={onLearnMore}
          accessibilityLabel={fill(subscriptionListTexts.learnMoreAbout, {
            subscription: subscriptionTitle,
          })}
        >
          {strings.shared.learnMore}
        </CustomButton>
      </View>
    </TouchOnlyPressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    marginRight: padding,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: separatorGrey,
    overflow: 'hidden',
  },
  picture: { aspectRatio: 16 / 9 },
  texts: { flexGrow: 1, padding, gap: 8 },
  foot: { width: '50%', alignSelf: 'flex-end', paddingRight: padding, paddingBottom: padding },
});
