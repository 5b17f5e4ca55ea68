import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { ProductDetailEventFetch } from '../../blocs/events/bloc_product_detail_event';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import type { Product } from '../../model/product/product';
import type { Rating } from '../../model/rating/rating';
import { brandBlue } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { reviewTexts as texts } from '../../strings/uk/wine_page_texts';
import { customerProvider } from '../../top_level_providers';
import { WallPoster } from '../comment/wall_poster';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { RatingHearts } from '../rating/rating_hearts';
import { showRatingSheet } from '../rating/rating_sheet';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';

const verdicts: Readonly<Record<number, string>> = {
  5: texts.wouldBuyAgain,
  1: texts.wouldNotBuyAgain,
};

interface CustomerReviewProps {
  product: Product;
  rating: Rating;
  bloc: ProductDetailBloc;
}

/** The customer's own review and rating of a wine, with a button to edit them. */
export function CustomerReview(props: CustomerReviewProps) {
  const { comment, formattedComment, rating = 0, sliderRating = 0 } = props.rating;
  const customer = useProvider(customerProvider);
  const isStacked = useHasLargeText();
  const verdict = verdicts[Math.trunc(rating)];
  const poster = { posterUrl: customer?.urlString, posterName: customer?.fullName };
  return (
    <SectionExpansionTile title={texts.myFeedback} initiallyExpanded padded>
      <View style={styles.review}>
        {verdict !== undefined && <AppText role="displaySmall">{verdict}</AppText>}
        <View style={isStacked ? styles.stack : styles.row}>
          <View style={!isStacked && styles.poster}>
            <WallPoster poster={poster} />
          </View>
          <EditButton {...props} />
        </View>
        {comment !== undefined && formattedComment !== '' && <AppText>{formattedComment}</AppText>}
        {sliderRating > 0 && (
          <View style={styles.hearts}>
            <AppText style={styles.bold}>{texts.yourRating.trim()}</AppText>
            <RatingHearts rating={sliderRating} />
          </View>
        )}
      </View>
    </SectionExpansionTile>
  );
}

function EditButton({ product, rating, bloc }: CustomerReviewProps) {
  const { name, urlString = '' } = product;
  const hasComment = rating.comment !== undefined;
  const edit = () =>
    showRatingSheet({
      product,
      rating,
      onComplete(isRated) {
        if (isRated) bloc.emitEvent(new ProductDetailEventFetch(urlString));
      },
    });
  return (
    <CustomButton
      type={ButtonType.secondary}
      size={ButtonSize.smallMedium}
      color={brandBlue}
      eventName={hasComment ? 'tap_edit_review' : 'tap_write_a_review'}
      eventProperties={() => ({
        product: name,
        product_url: urlString,
        path: 'product_detail_page',
      })}
      onPressed={edit}
      style={styles.button}
    >
      {hasComment ? texts.editMyReview : texts.writeAReview}
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  review: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stack: { gap: 16 },
  poster: { flex: 1 },
  button: { maxWidth: 200 },
  hearts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  bold: { fontFamily: fonts.robotoBold },
});
