import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProductDetailEventFetchAllergyAdviceDetail } from '../../blocs/events/bloc_product_detail_event';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import { AssetType } from '../../model/product/asset_type';
import { productPageTexts as texts } from '../../strings/uk/product_page_texts';
import { brandBlue, darkGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { AppText } from '../ui_library/text/app_text';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { LoadableView } from '../ui_library/page/loadable_view';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';

/** A button that shows the allergens of a product. Used if no allergy advice by the editors has loaded. */
export function AllergyAdvice({ bloc }: { bloc: ProductDetailBloc }) {
  useBlocState(bloc);
  const [isShown, setIsShown] = useState(false);
  const fetch = () => bloc.emitEvent(new ProductDetailEventFetchAllergyAdviceDetail());
  const toggle = () => {
    if (!isShown) fetch();
    setIsShown(!isShown);
  };
  return (
    <View style={styles.section}>
      <CustomButton
        type={ButtonType.primary}
        size={ButtonSize.small}
        color={brandBlue}
        eventName="change_allergen_visibility"
        eventProperties={() => ({ visible: String(!isShown) })}
        onPressed={toggle}
        style={styles.button}
      >
        {isShown ? texts.hideAllergens : texts.viewAllergens}
      </CustomButton>
      {isShown && (
        <LoadableView data={bloc.allergens} skeleton={<FetchingIndicator />} onRetry={fetch}>
          {(warnings) => <Allergens warnings={warnings} />}
        </LoadableView>
      )}
    </View>
  );
}

const Allergens = ({ warnings }: { warnings: readonly AssetType[] }) => (
  <>
    <AllergyAdviceRow icon="sulphites" label={texts.containsSulphites} />
    {warnings.includes(AssetType.allergyMilkWarning) && (
      <AllergyAdviceRow icon="milk" label={texts.containsMilk} />
    )}
    {warnings.includes(AssetType.allergyEggWarning) && (
      <AllergyAdviceRow icon="egg" label={texts.containsEgg} />
    )}
    {warnings.includes(AssetType.allergyNutWarning) && (
      <AllergyAdviceRow icon="nuts" label={texts.containsNuts} />
    )}
    <AppText style={styles.note}>{texts.checkTheLabel}</AppText>
  </>
);

const AllergyAdviceRow = ({ icon, label }: { icon: IconName; label: string }) => (
  <View style={styles.row}>
    <AppIcon name={icon} size={24} color={brandBlue} />
    <AppText style={styles.label}>{label}</AppText>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 12 },
  button: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  note: { color: darkGrey },
});
