import { Image, StyleSheet, View } from 'react-native';
import { moneyBackGraphic } from '../../images/money_back_graphic';
import type { Product } from '../../model/product/product';
import type { DislikeRatingResponse } from '../../model/rating/dislike';
import { ImageService } from '../../services/image_service';
import { successGreen } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { ratingTexts as texts } from '../../strings/uk/rating_texts';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { CoverImage } from '../pictures/cover_image';
import { ProductWouldBuyAgain } from '../product_detail/would_buy_again_indicator';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { ContactDetails } from '../ui_library/text/contact_details';
import { InlineLink } from '../ui_library/text/inline_link';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';
import { outcomeOf } from './rating_outcome';
import { SheetPage } from '../sheet/sheet_page';

/** Thanks the customer for a rating, and explains what happens next. */
export function RatePageConf({
  product,
  wouldBuyAgain,
  dislike,
  onFinish,
}: {
  product: Product;
  wouldBuyAgain: boolean;
  dislike: DislikeRatingResponse | undefined;
  /**
   * Called when the customer taps the button, or the link to a suggested product. Only the link passes a `productUrl`.
   */
  onFinish: (productUrl?: string) => void;
}) {
  const { firstName = '' } = useProvider(customerProvider) ?? {};
  const isStacked = useHasLargeText();
  const { name, urlString = '' } = product;
  const { text, link, showsContactDetails, isMoneyBack } = outcomeOf(
    product,
    wouldBuyAgain,
    dislike,
  );
  return (
    <SheetPage
      title={fill(texts.thanks, { firstName })}
      buttons={
        <CustomButton
          type={ButtonType.primary}
          size={ButtonSize.small}
          color={successGreen}
          eventName="tap_finish_rating"
          eventProperties={() => ({
            path: 'rate_page_conf',
            product: name,
            product_url: urlString,
          })}
          onPressed={() => onFinish()}
          style={styles.button}
        >
          {texts.gotIt}
        </CustomButton>
      }
    >
      <View style={[styles.outcome, isStacked && styles.stack]}>
        <View style={!isStacked && styles.text}>
          <NarrowTextBounds margins={isStacked ? 0 : picturesWidth + gap}>
            <AppText>
              {text}
              {link && <InlineLink words={link.words} onPress={() => onFinish(link.productUrl)} />}
            </AppText>
            {showsContactDetails && (
              <View style={styles.contact}>
                <ContactDetails />
              </View>
            )}
          </NarrowTextBounds>
        </View>
        <View style={styles.pictures}>
          <View style={styles.bottle}>
            <CoverImage
              url={ImageService.instance().productBottle(urlString)}
              {...bottle}
              fit="contain"
            />
          </View>
          {isMoneyBack ? (
            <Image source={moneyBackGraphic.source} aria-hidden style={styles.badge} />
          ) : (
            <ProductWouldBuyAgain product={product} />
          )}
        </View>
      </View>
    </SheetPage>
  );
}

const gap = 16;
const badge = 100;
const bottle = { width: 50, height: 200 };
/** The total width of the two pictures: a bottle, and a badge that overlaps it by `gap`. */
const picturesWidth = bottle.width + badge - gap;

const styles = StyleSheet.create({
  outcome: { flexDirection: 'row', justifyContent: 'space-between', gap },
  stack: { flexDirection: 'column' },
  text: { flex: 1, maxWidth: 480 },
  contact: { marginVertical: 16 },
  pictures: { flexDirection: 'row' },
  bottle: { paddingTop: gap, marginRight: -gap },
  badge: { width: badge, height: badge },
  button: { alignSelf: 'stretch', height: 50 },
});
