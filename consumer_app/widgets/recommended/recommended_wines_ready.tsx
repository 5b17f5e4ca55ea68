import { StyleSheet, View } from 'react-native';
import type { RecommendedBloc } from '../../blocs/recommended_bloc';
import type { Cart } from '../../model/checkout/cart';
import { basketPageTexts } from '../../strings/uk/basket_page_texts';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';
import { brandBlue } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { fill } from '../../shared/fill';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';

/** Shown when the case is full. Leads to the basket, or back to the wines. */
export function RecommendedWinesReady({
  bloc,
  cart,
  onViewBasket,
}: {
  bloc: RecommendedBloc;
  cart: Cart;
  onViewBasket: () => void;
}) {
  const switcher = useSwitcher();
  const { state } = useBlocState(bloc);
  const hasLargeText = useHasLargeText();
  // Show a spinner only while the first wines load. Don't wait for more wines, because the case is already full.
  if (!bloc.products && (state?.isFetching ?? true)) {
    return <FetchingIndicator height={400} />;
  }
  // Removes the line breaks from large text, because they only suit the normal text size.
  const reflow = (text: string) => (hasLargeText ? text.replace(/ \n /g, ' ') : text);
  const totalNumberOfBottles = String(cart.totalNumberOfBottles ?? 0);
  return (
    <View style={styles.page}>
      <AppText role="displaySmall" isHeading style={styles.text}>
        {reflow(fill(texts.ready, { totalNumberOfBottles }))}
      </AppText>
      <AppText style={styles.text}>{reflow(texts.readyQuestion)}</AppText>
      <CustomButton
        type={ButtonType.secondary}
        color={brandBlue}
        eventName="help_me_choose_pick_more"
        onPressed={() => switcher?.pop()}
        style={styles.firstButton}
      >
        {texts.chooseMore}
      </CustomButton>
      <CustomButton
        type={ButtonType.primary}
        eventName="help_me_choose_view_basket"
        onPressed={onViewBasket}
      >
        {basketPageTexts.viewBasket}
      </CustomButton>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 24, gap: 16 },
  text: { textAlign: 'center' },
  firstButton: { marginTop: 48 },
});
