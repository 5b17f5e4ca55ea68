import { StyleSheet, View } from 'react-native';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { Product } from '../../model/product/product';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { brandBlue } from '../../shared/app_colors';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { AppText } from '../ui_library/text/app_text';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AddToListSheet } from './add_to_list_sheet';

export interface InteractionOptionsProps {
  product: Product;
  bloc: ProductDetailBloc;
  /** Where the page was opened, for analytics. */
  eventPath: string;
  eventProperties?: (() => EventProperties) | undefined;
}

/** What a customer can do with a product besides buying it. Rating it will stand beside the lists. */
export function InteractionOptions(props: InteractionOptionsProps) {
  const { product, bloc, eventPath, eventProperties } = props;
  const openLists = () =>
    void showVariableModalBottomSheet(() => (
      <AddToListSheet
        product={product}
        bloc={bloc}
        path={eventPath}
        eventProperties={eventProperties}
      />
    ));
  return (
    <View style={styles.row}>
      <CustomButton
        type={ButtonType.secondary}
        size={ButtonSize.small}
        color={brandBlue}
        eventName="tap_add_to_list"
        eventProperties={() => ({
          product: product.name,
          product_url: product.urlString,
          path: eventPath,
          ...eventProperties?.(),
        })}
        onPressed={openLists}
        style={styles.button}
      >
        <AppText role="labelLarge" allowFontScaling={false} style={styles.label}>
          {productPageTexts.addToList}
        </AppText>
      </CustomButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  button: { flex: 1 },
  label: { color: brandBlue },
});
