import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { RatingEventPerformSuggestions } from '../../blocs/events/bloc_rating_event';
import type { RatingBloc } from '../../blocs/rating_bloc';
import type { RatingState } from '../../blocs/states/bloc_rating_state';
import type { Product } from '../../model/product/product';
import type { LikeSuggestion } from '../../model/rating/like_suggestion';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { brandBlue, successGreen } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { ratingTexts as texts } from '../../strings/uk/rating_texts';
import { fill } from '../../shared/fill';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { CheckBoxRow } from '../ui_library/fields/check_box';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { SheetPage } from '../sheet/sheet_page';

/**
 * Suggests actions to a customer who liked a product, such as following the winemaker. The customer can deselect any of
 * them.
 */
export function RatePageLikeSuggestions({
  bloc,
  product,
  ratingState: { alternativeProduct, likeSuggestions = [] },
  onSkip,
}: {
  bloc: RatingBloc;
  product: Product;
  ratingState: RatingState;
  onSkip: () => void;
}) {
  const { winemakerName } = product;
  const { state } = useBlocState(bloc);
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const isBusy = state?.isPerformingSuggestions || state?.suggestionsCompleted || false;
  const selected = likeSuggestions.filter(({ isSelected }) => isSelected);

  const toggle = (like: LikeSuggestion, isOnCheckbox: boolean) => {
    if (isBusy) return;
    const isSelected = (like.isSelected = !like.isSelected);
    const { suggestion } = like;
    HeapService.instance().track('toggle_like_suggestion', {
      properties: () => ({
        selected: String(isSelected),
        suggestion,
        tap_method: isOnCheckbox ? 'checkbox' : 'tile',
      }),
    });
    rerender();
  };
  const perform = () => {
    if (isBusy) return;
    const suggestions = { product, alternativeProduct, likeSuggestions };
    bloc.emitEvent(new RatingEventPerformSuggestions(suggestions));
  };

  const { goodToHear, goodToHearWithoutProducer } = texts;
  return (
    <SheetPage
      title={
        winemakerName
          ? fill(goodToHear, { producerName: winemakerName })
          : goodToHearWithoutProducer
      }
      buttons={
        <>
          <CustomButton
            type={ButtonType.primary}
            size={ButtonSize.medium}
            color={successGreen}
            eventName="confirm_like_suggestions"
            eventProperties={() => ({
              selected_suggestions: selected.map(({ suggestion }) => suggestion).join(','),
              num_selected_suggestions: String(likeSuggestions.length),
            })}
            onPressed={perform}
            isBusy={isBusy}
            takesTapsWhileBusy // while busy, a tap only sends analytics
          >
            {selected.length > 0 ? texts.doIt : texts.noThanks}
          </CustomButton>
          <CustomButton
            type={ButtonType.secondary}
            size={ButtonSize.medium}
            color={brandBlue}
            eventName="skip_like_suggestions"
            disabled={isBusy}
            onPressed={onSkip}
          >
            {strings.skip}
          </CustomButton>
        </>
      }
    >
      <AppText>{texts.weSuggest}</AppText>
      <View style={styles.rows}>
        <Separator spacingMultiplier={0} />
        {likeSuggestions.map((each) => (
          <View key={each.type}>
            <CheckBoxRow
              label={each.suggestion}
              isChecked={each.isSelected}
              onChanged={(_, isOnCheckbox) => toggle(each, isOnCheckbox)}
            />
            <Separator spacingMultiplier={0} />
          </View>
        ))}
      </View>
    </SheetPage>
  );
}

const styles = StyleSheet.create({ rows: { alignSelf: 'stretch' } });
