import { useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ScrollViewInstance } from 'react-native';
import { RatingEventSubmit } from '../../blocs/events/bloc_rating_event';
import { reviewDrafts } from '../../blocs/rating/review_drafts';
import type { RatingBloc } from '../../blocs/rating_bloc';
import type { Product } from '../../model/product/product';
import type { Rating } from '../../model/rating/rating';
import { heartsText } from '../../model/rating/review';
import { strings } from '../../services/string_service';
import { brandBlue, successGreen } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { ratingTexts as texts } from '../../strings/uk/rating_texts';
import { fill } from '../../shared/fill';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ButtonPair } from '../ui_library/buttons/button_pair';
import { AppTextField } from '../ui_library/fields/app_text_field';
import { AppText } from '../ui_library/text/app_text';
import { AnswerButtons } from './answer_buttons';
import { SheetPage } from '../sheet/sheet_page';

import { SmoothHeartRating } from './smooth_heart_rating';
import { useReviewDraft } from './use_review_draft';

/** Asks whether the customer would buy the product again, how much they liked it, and why. */
export function RatePageReview({
  bloc,
  product,
  rating,
  wouldBuyAgain,
  onCancel,
}: {
  bloc: RatingBloc;
  product: Product;
  rating: Rating | undefined;
  wouldBuyAgain: boolean | undefined;
  onCancel: () => void;
}) {
  const { name, productTypeString, urlString = '' } = product;
  const [draft, change] = useReviewDraft(urlString, rating, wouldBuyAgain);
  const { comment = '', sliderRating, wouldBuyAgain: answer } = draft;
  const { state } = useBlocState(bloc);
  // Stays true after the review was saved, so that it can't be sent again before the next step opens.
  const isSaving = (state?.isFetching ?? false) || bloc.storedReview !== undefined;

  const scrollRef = useRef<ScrollViewInstance>(null);
  const field = useRef({ y: 0, isFocused: false });
  const scrollToField = () => {
    const { isFocused, y } = field.current;
    if (isFocused) scrollRef.current?.scrollTo({ y, animated: false });
  };

  const save = () => {
    if (isSaving || answer === undefined) return;
    Keyboard.dismiss();
    // Store the review as it is sent: after it was saved, its draft is only deleted if both are equal.
    change({});
    bloc.emitEvent(
      new RatingEventSubmit(product, { wouldBuyAgain: answer, sliderRating, comment }),
    );
  };
  const cancel = () => {
    reviewDrafts().delete(urlString);
    onCancel();
  };

  const question = fill(texts.wouldYouBuyAgain, { productType: productTypeString });
  return (
    <SheetPage
      title={fill(texts.review, { productName: name ?? productTypeString })}
      scrollRef={scrollRef}
      // The keyboard may have opened: keep the text field visible.
      onLayout={scrollToField}
      buttons={
        <ButtonPair
          buttons={[
            {
              label: strings.shared.cancel,
              type: ButtonType.secondary,
              color: brandBlue,
              eventName: 'cancel_leave_review',
              eventProperties: () => ({ product: name, productUrl: urlString }),
              onPressed: cancel,
            },
            {
              label: texts.saveReview,
              minFontSize: 8,
              isBusy: isSaving,
              takesTapsWhileBusy: true, // while busy, a tap only sends analytics
              type: ButtonType.primary,
              color: successGreen,
              eventName: 'submit_review',
              eventProperties: () => ({
                product: name,
                product_url: urlString,
                would_buy_again: String(answer),
                rating: heartsText(sliderRating),
                has_comment: String(comment.trim() !== ''),
              }),
              disabled: answer === undefined,
              onPressed: save,
            },
          ]}
        />
      }
    >
      <AppText>{question}</AppText>
      <AnswerButtons
        question={question}
        answer={answer}
        onAnswer={(value) => change({ wouldBuyAgain: value })}
      />
      <AppText>{texts.howMuch}</AppText>
      <SmoothHeartRating
        rating={sliderRating}
        onChanged={(value) => change({ sliderRating: value })}
      />
      <View
        onLayout={({ nativeEvent }) => void (field.current.y = nativeEvent.layout.y)}
        style={styles.field}
      >
        <AppText>{texts.tellUs}</AppText>
        <AppTextField
          lines={5}
          value={comment}
          onChangeText={(text) => change({ comment: text })}
          onFocus={() => {
            field.current.isFocused = true;
            scrollToField();
          }}
          onBlur={() => void (field.current.isFocused = false)}
          autoCapitalize="sentences"
          aria-label={texts.tellUs}
          placeholder={texts.reviewHint}
        />
      </View>
    </SheetPage>
  );
}

const styles = StyleSheet.create({ field: { gap: 16 } });
