import { StyleSheet, View } from 'react-native';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { ProductDetailEventFetch } from '../../blocs/events/bloc_product_detail_event';
import type { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import { strings } from '../../services/string_service';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { brandBlue } from '../../shared/app_colors';
import { showRatingSheet } from '../rating/rating_sheet';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { AppText } from '../ui_library/text/app_text';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AddToListSheet } from './add_to_list_sheet';

export interface InteractionOptionsProps {
  product: Product;
  bloc: ProductDetailBloc;
  /** Where in the app the customer tapped to open the product's page, for analytics. */
  eventPath: string;
  eventProperties?: (() => EventProperties) | undefined;
}

/** Buttons to rate a product and to add it to a list. Only wines can be on lists. */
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
  const rate = () =>
    showRatingSheet({
      product,
      rating: bloc.productDetailResponse.value?.customerRating,
      onComplete(isRated) {
        if (isRated) bloc.emitEvent(new ProductDetailEventFetch(product.urlString ?? ''));
      },
    });
  return (
    <View style={styles.row}>
      {product.productTypeEnum === ProductType.Wine && (
        <Option
          {...props}
          label={productPageTexts.addToList}
          eventName="tap_add_to_list"
          onPressed={openLists}
        />
      )}
      <Option
        {...props}
        label={strings.shared.rate}
        size={ButtonSize.medium}
        eventName="tap_rate_this_product"
        onPressed={rate}
      />
    </View>
  );
}

const Option = ({
  product,
  eventPath,
  eventProperties,
  label,
  size = ButtonSize.small,
  eventName,
  onPressed,
}: InteractionOptionsProps & {
  label: string;
  size?: ButtonSize;
  eventName: string;
  onPressed: () => void;
}) => (
  <CustomButton
    type={ButtonType.secondary}
    size={size}
    color={brandBlue}
    eventName={eventName}
    eventProperties={() => ({
      product: product.name,
      product_url: product.urlString,
      path: eventPath,
      ...eventProperties?.(),
    })}
    onPressed={onPressed}
    style={styles.button}
  >
    <AppText role="labelLarge" allowFontScaling={false} style={styles.label}>
      {label}
    </AppText>
  </CustomButton>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  // Makes both buttons equally high.
  button: { flex: 1, alignSelf: 'stretch' },
  label: { color: brandBlue },
});
