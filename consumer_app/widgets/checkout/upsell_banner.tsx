import { StyleSheet, View } from 'react-native';
import { upsellProperties } from '../../blocs/checkout_upsell_bloc';
import type { CheckoutUpsell } from '../../model/checkout/checkout_upsell';
import { Case } from '../../model/product/case';
import { ImageService } from '../../services/image_service';
import { strings } from '../../services/string_service';
import { CoverImage } from '../pictures/cover_image';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { CustomBanner } from '../ui_library/messages/custom_banner';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';

/** Proposes an additional product at the checkout. */
export function UpsellBanner({ upsell, onAdd }: { upsell: CheckoutUpsell; onAdd: () => void }) {
  const { formattedHeadlineText: headline, formattedSavingText: saving, product } = upsell;
  const { formattedSubText: text } = upsell;
  const isStacked = useHasLargeText();
  const { formattedCustomerPrice: price, urlString = '' } = product;
  const isPriceKnown = [headline, text].some((words) => words.includes(price));
  const images = ImageService.instance();
  const width = urlString.toLowerCase().includes('3-pack') ? 170 : 140;
  const offer = (
    <View style={styles.offer}>
      <View style={isStacked ? styles.stack : styles.row}>
        <View style={[styles.picture, { width }]}>
          <CoverImage
            url={
              product instanceof Case
                ? images.caseHeadline(urlString)
                : images.productBottle(urlString)
            }
            height={150}
            fit="contain"
          />
        </View>
        <NarrowTextBounds margins={isStacked ? 0 : width + 16}>
          <View style={[styles.words, !isStacked && styles.beside]}>
            {headline !== '' && (
              <AppText role="headlineMedium" isHeading>
                {headline}
              </AppText>
            )}
            {text !== '' && <AppText>{text}</AppText>}
          </View>
        </NarrowTextBounds>
      </View>
      <CustomButton
        spendsMoney
        type={ButtonType.primary}
        eventName="add_upsell_to_basket"
        eventProperties={() => upsellProperties(upsell)}
        onPressed={onAdd}
      >
        {isPriceKnown ? strings.shared.addToBasket : `${strings.shared.addToBasket} - ${price}`}
      </CustomButton>
    </View>
  );
  return (
    <>
      {saving === '' ? offer : <CustomBanner message={saving}>{offer}</CustomBanner>}
      <Separator />
    </>
  );
}

const styles = StyleSheet.create({
  offer: { gap: 16, paddingBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stack: { gap: 8 },
  picture: { maxWidth: '100%', paddingVertical: 16 },
  words: { gap: 8 },
  beside: { flex: 1 },
});
