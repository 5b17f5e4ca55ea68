import { StyleSheet, View } from 'react-native';
import {
  RatingEventDislike,
  RatingEventFetchDislikeOptions,
} from '../../blocs/events/bloc_rating_event';
import type { RatingBloc } from '../../blocs/rating_bloc';
import type { Product } from '../../model/product/product';
import { brandBlue } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { ratingTexts as texts } from '../../strings/uk/rating_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { ErrorText } from '../ui_library/messages/error_text';
import { AppText } from '../ui_library/text/app_text';
import { SheetPage, SheetPageSkeleton } from '../sheet/sheet_page';

/** Asks the customer why they disliked a product. */
export function RatePageDislikeOptions({ bloc, product }: { bloc: RatingBloc; product: Product }) {
  const { state } = useBlocState(bloc);
  const { dislikeOptions = [], submittingDislikeOptionType: chosenType } = state ?? {};
  if (state?.hasNetworkFailure) {
    const load = () => bloc.emitEvent(new RatingEventFetchDislikeOptions(product));
    return <ErrorText onTap={load} />;
  }
  if (dislikeOptions.length === 0) return <SheetPageSkeleton />;
  return (
    <SheetPage title={texts.sorry}>
      <AppText>{texts.wasItBecause}</AppText>
      <View style={styles.options}>
        {dislikeOptions.map(({ message, type }) => (
          <CustomButton
            key={type}
            type={ButtonType.secondary}
            color={brandBlue}
            borderThickness={1.5}
            disabled={chosenType !== undefined}
            isBusy={chosenType !== undefined && chosenType === type}
            eventName="dislike_option_selected"
            eventProperties={() => ({ option: type, message })}
            onPressed={() => bloc.emitEvent(new RatingEventDislike(product, type, dislikeOptions))}
          >
            {message}
          </CustomButton>
        ))}
      </View>
    </SheetPage>
  );
}

const styles = StyleSheet.create({ options: { gap: 16 } });
