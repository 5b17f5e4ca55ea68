import { StyleSheet, View } from 'react-native';
import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import { ImageService } from '../../services/image_service';
import { basketDescription } from '../../services/offer_texts';
import { textGrey } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { freeBottleTexts as texts } from '../../strings/uk/free_bottle_texts';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { CoverImage } from '../pictures/cover_image';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { showFreeBottleSwapper } from './show_swapper';
import { useOffer } from './use_offer';

/** Offers a free sample that isn't in the basket yet. */
export function FreeBottleBasketPromotion({ offer }: { offer: FreeBottleResponse }) {
  const { add, eventProperties, isSwapping, availability } = useOffer(offer);
  const firstName = useProvider(customerProvider)?.firstName ?? '';
  const { chosenProduct, id } = offer.freeBottle ?? {};
  if (!chosenProduct) return null;
  return (
    <View style={isSwapping && styles.dimmed}>
      <View style={styles.row}>
        <AppText style={styles.words}>
          <AppText role="titleSmall">{fill(texts.hi, { firstName })}</AppText>
          {basketDescription(offer, availability.isOutOfStock)}
        </AppText>
        <View style={styles.bottle}>
          <CoverImage
            url={ImageService.instance().productBottle(chosenProduct.urlString ?? '')}
            fit="scale-down"
          />
        </View>
      </View>
      <View style={styles.buttons}>
        <CustomButton
          type={ButtonType.secondary}
          size={ButtonSize.small}
          color={textGrey}
          eventName="show_free_bottle_swapper"
          eventProperties={() => ({ free_bottle_id: String(id), path: 'basket_page' })}
          onPressed={() => showFreeBottleSwapper(offer)}
        >
          {texts.swapIt}
        </CustomButton>
        {!availability.isOutOfStock && (
          <CustomButton
            type={ButtonType.primary}
            size={ButtonSize.small}
            eventName="swap_free_bottle"
            eventProperties={eventProperties}
            onPressed={add}
          >
            {texts.add}
          </CustomButton>
        )}
      </View>
      <Separator spacingMultiplier={2} />
    </View>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.5 },
  row: { flexDirection: 'row', gap: 16 },
  words: { flex: 3 },
  bottle: { flex: 1, height: 100 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 16,
    marginTop: 16,
  },
});
