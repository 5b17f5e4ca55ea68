import type { StyleProp, ViewStyle } from 'react-native';
import { isForCustomer } from '../../model/product/is_for_customer';
import { strings } from '../../services/string_service';
import { useProvider } from '../../shared/provider_container';
import { customerProvider } from '../../top_level_providers';
import { ButtonType } from '../ui_library/buttons/button_enums';
import type { ButtonSize } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { showReservation } from './show_reservation';
import type { ReservationProps } from './show_reservation';

/** A button that opens the sheet to reserve a product. */
export function ReserveButton({
  label = strings.product.reserve,
  path,
  size,
  style,
  ...reservation
}: ReservationProps & {
  label?: string;
  /** Where in the app the button is, for analytics. */
  path: string;
  size?: ButtonSize;
  style?: StyleProp<ViewStyle>;
}) {
  const { product, quantity } = reservation;
  const canReserve = isForCustomer(product, useProvider(customerProvider));
  return (
    <CustomButton
      type={ButtonType.primary}
      size={size}
      disabled={!canReserve}
      eventName="view_place_svo_subscription_page"
      eventProperties={() => ({
        path,
        product: product.name,
        product_url: product.urlString,
        selected_wine_quantity: String(quantity),
      })}
      onPressed={() => showReservation(reservation)}
      style={style}
    >
      <AutoSizeText minFontSize={12} maxLines={useHasLargeText() ? 2 : 1}>
        {canReserve ? label : strings.product.sorvinExclusive}
      </AutoSizeText>
    </CustomButton>
  );
}
