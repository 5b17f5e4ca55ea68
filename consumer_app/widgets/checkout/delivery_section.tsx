import { StyleSheet, View } from 'react-native';
import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import { CheckoutEventUpdate } from '../../blocs/events/bloc_checkout_event';
import { Option } from '../../model/checkout/option';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { checkoutTexts as texts } from '../../strings/uk/checkout_texts';
import { clickAndCollectTexts } from '../../strings/uk/click_and_collect_texts';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { ActionRow } from '../ui_library/rows/action_row';
import { HoldLocationTag } from '../addresses/hold_location_tag';
import { DeliveryOptions } from './delivery_options';
import { canCollect, showAddressPicker, showStores } from './pickers';
import { definedItems } from '../../shared/defined_items';

/** The delivery address and the delivery date. */
export function DeliverySection({ bloc }: { bloc: CheckoutBloc }) {
  const { selectedShippingAddressCarrier, selectedShippingAddressSingleLine } = bloc;
  return (
    <View style={styles.section}>
      <ActionRow title={texts.deliverTo} onChange={() => showAddressPicker(bloc, 'shipping')} />
      {selectedShippingAddressCarrier && <HoldLocationTag text={selectedShippingAddressCarrier} />}
      <AppText>{selectedShippingAddressSingleLine ?? strings.shared.somethingWentWrong}</AppText>
      {canCollect(bloc) && (
        <View>
          <Separator />
          <ActionListTile
            text={clickAndCollectTexts.choose}
            eventName="show_click_and_collect_sheet"
            onTap={() => showStores(bloc)}
          />
          <Separator />
        </View>
      )}
      <DeliveryDate bloc={bloc} />
      <DeliveryOptions bloc={bloc} />
    </View>
  );
}

function DeliveryDate({ bloc }: { bloc: CheckoutBloc }) {
  const { cart, options } = bloc.checkout ?? {};
  const offered = definedItems(options);
  if (offered.length < 2) return null;
  const choose = (shipMethodCode: string | undefined) => {
    HeapService.instance().track('checkout_change_delivery_date', {
      properties: () => ({ delivery_date: shipMethodCode }),
    });
    bloc.emitEvent(new CheckoutEventUpdate({ shipMethodCode }));
  };
  return (
    <>
      <AppText role="headlineMedium" isHeading style={styles.heading}>
        {texts.deliveryDate}
      </AppText>
      <CustomDropdownButton
        label={texts.deliveryDate}
        items={Option.menuItems(offered)}
        value={cart?.selectedMethod}
        onChanged={choose}
      />
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8, paddingVertical: 16 },
  heading: { marginVertical: 8 },
});
